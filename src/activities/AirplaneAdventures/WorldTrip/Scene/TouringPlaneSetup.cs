using Toybox.Toys.Effects;

namespace Mobbi.AirplaneAdventures;

/// <summary>Extension method that adds the world trip's plane.</summary>
static class TouringPlaneSetup
{
    public static WW_Airplane AddTouringPlane(this Scene scene, WW_Controller game)
    {
        var root = scene.Add(TouringPlane.Toy, new(0, 0, 3.2f)).MakeCollidersTriggers();
        var plane = root.Add<WW_Airplane>();
        plane.game = game;
        plane.animator = root.Require<Animator>();
        plane.animationEvents = root.Add<WW_AnimationEvents>();
        plane.lid = Canopy.AddTo(root, openAngle: 61, out var lidFrame);
        lidFrame.Colour = Palette.Poppy;
        AddPegs(plane, root);
        plane.propeller = root.AddChild("Propeller", new(-5.95f, 2.1f, 0), new(0, 90, 0), scale: 1.55f)
            .AddRenderer(StuntPlane.Propeller).Transform;
        plane.rainbowBoost = root.AddChild("Rainbow", new(6.4f, 3, 0), new(0, 180, 0)).Add<RainbowTrail>();
        plane.rainbowBoost.length = 15;
        plane.rainbowBoost.width = 2.4f;
        root.Add<Audio_BigPlaneEngine>().game = game;
        root.AddTapHandler(plane.LidTapped);
        return plane;
    }

    // Adds the seats in the cabin, and the places on the wing, the tail and the nose.
    static void AddPegs(WW_Airplane plane, SceneObject root)
    {
        plane.seatPegs = PlaneParts.AddSeats(root);
        var wingPeg = root.AddPeg("Wing peg", new(2.5f, 1.6f, -3), yaw: 205);
        var tailPeg = root.AddPeg("Tail peg", new(3.9f, 3.6f, 0), yaw: 215);
        plane.exteriorPegs = [wingPeg, tailPeg];
        plane.luggagePegs = [root.AddPeg("Luggage peg", new(-5.1f, 3.5f, 0))];
    }
}
