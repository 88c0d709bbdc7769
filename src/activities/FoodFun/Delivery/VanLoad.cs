namespace Mobbi.FoodFun;

/// <summary>Adds the cake van's load: the cake lady in the cab, and the cakes for sale on the tray.</summary>
static class VanLoad
{
    /// <summary>Adds the cake lady, who drives the van. She responds to touches anywhere on the cab.</summary>
    public static CakeAwayCakeLady AddCakeLady(FoodFunSubScene scene, SceneObject van)
    {
        var lady = scene.AddPerson<CakeAwayCakeLady>(Characters.Baker, default, yaw: 0);
        lady.Object.Name = "Cake lady";
        lady.Object.DisableColliders();
        lady.Transform.SetParent(van.RequireInChildren<SocketMarker>(includeInactive: true).Transform, keepWorld: false);
        lady.Transform.SetLocalTransform(new(.05f, -.1f, .1f), Angle.Euler(0, 20, 0), new(.85f));
        // The touch area covers the whole cab, and extends beyond the van's own collider.
        var cab = van.AddChild("Cab", new(0, 2.3f, 2.3f));
        cab.Add<PointerRelay>(relay =>
        {
            relay.Down = lady.OnPointerDown;
            relay.Up = lady.OnPointerUp;
        });
        cab.WithBoxCollider(new(4.6f, 4.2f, 3));
        return lady;
    }

    /// <summary>Adds the cakes on the tray at the side of the van.</summary>
    public static void AddCakesForSale(FoodFunSubScene scene, SceneObject van)
    {
        var tray = van.Require("Seller").Transform.Parent!.Object;
        scene.AddVisual(tray, Toy.Cake(), new(1.15f, 2.04f, -1.9f), scale: .55f);
        scene.AddVisual(tray, Toy.Cupcake(), new(1.15f, 2.04f, -.7f), scale: 1.1f);
        scene.AddVisual(tray, Toy.Cupcake(Palette.Sky, Palette.Honey), new(1.15f, 2.04f, 0), scale: 1.1f);
    }
}
