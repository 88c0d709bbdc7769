namespace Mobbi.Farm;

/// <summary>Scenery around the barnyard: fences, trees, the mill, and a gate that the player can open.</summary>
static class BarnyardScenery
{
    /// <summary>Adds the scenery to the left and right of the barn and behind it.</summary>
    public static void AddScenery(this SubScene scene)
    {
        scene.AddFence(new(-12.9f, 0, 5), sectionCount: 4, Palette.Milk);
        scene.AddFence(new(5.7f, 0, 5), sectionCount: 3, Palette.Milk);
        scene.Scatter(Toy.AppleTree(), sound: "sfx_leaves_rustle", scale: 1.9f, (8.4f, 7));
        scene.Scatter(Toy.Sunflower(), sound: "sfx_flower", scale: .8f, (6.3f, 2.4f), (7, 3));
        scene.AddMill(new(-6.6f, 0, 9));
        scene.AddGate(new(-4.95f, 0, 4.9f));
    }

    static void AddMill(this SubScene scene, Vector3 position)
    {
        var tower = new Toy { Name = "Mill", Model = Model.Create(mesh => mesh.AddMillTower(Palette.Milk, Palette.Poppy)) };
        var sails = new Toy { Name = "Sails", Model = Model.Create(mesh => mesh.AddMillSails(Palette.Straw)) };
        var mill = scene.Add(tower, position, scale: 1.6f);
        var spinning = mill.Add<BasicSpinning>();
        spinning.rotatingObject = scene.Add(sails, new(0, 3.5f, -1.25f), parent: mill.Transform).Transform;
        spinning.rotationSpeed = -24;
        mill.AddTapResponse(sound: "sfx_turbine_spin");
    }

    static void AddGate(this SubScene scene, Vector3 position)
    {
        // The gate opens away from the barn, which would otherwise hide it.
        var gate = scene.Add("Gate", position).Add<Hinge>();
        gate.openRotation = 120;
        gate.hinged = gate.Object.AddChild("Leaf").Add<Hinged>();
        scene.Add(Toy.Fence(Palette.Sky), new(.7f, 0, 0), scale: .7f, parent: gate.hinged.Transform);
        gate.hinged.OnTap += () => Sound.Play("sfx_gate_open", gate.Transform);
    }
}
