namespace Mobbi.SpaceExplorers;

/// <summary>Shuttle that rolls in lying on its wheels, and then stands up on the launch pad.</summary>
/// <param name="padPosition">Centre of the launch pad at ground level.</param>
sealed class ShuttlePrefab(SubScene scene, BO_SceneController game, Vector3 padPosition)
{
    /// <summary>Height of the upright shuttle's centre above the ground, in units.</summary>
    const float StandingHeight = 2.98f;

    readonly Vector3 launchPosition = padPosition with { Y = StandingHeight };

    /// <summary>Adds the shuttle off-screen, with markers for the places where it stops.</summary>
    public void Build()
    {
        AddStops();
        AddShuttle();
        AddLoadingPeg();
        game.confettiParticle = SkyEffects.AddConfetti(scene, launchPosition + new Vector3(0, -2, -1.8f));
    }

    /// <summary>Adds the markers for the shuttle's stops: off-screen, lying on its wheels, and upright on the launch pad.</summary>
    void AddStops()
    {
        game.shuttleEntry = scene.AddMarker("Entry", new(-15.2f, 2.02f, 1.4f), yaw: 0);
        game.shuttleStandupPosition = scene.AddMarker("Stop", new(padPosition.X - .2f, 2.3f, padPosition.Z), yaw: 0);
        game.plintPlacement = scene.Add("Standing shuttle", launchPosition, new(0, 0, 90)).Transform;
    }

    void AddShuttle()
    {
        game.shuttleParent = scene.Add("Shuttle carrier", game.shuttleEntry.LocalPosition).Transform;
        game.spaceShuttle = scene.Add(ShuttleToy.Shuttle, parent: game.shuttleParent).Require<SpaceShuttle>();
        var shuttle = game.spaceShuttle.Object;
        SetUpCabin(shuttle.Require("Cabin"));
        game.shuttleWheels = shuttle.AddChild("Wheels").WithModel(ShuttleModels.Wheels);
    }

    static void SetUpCabin(SceneObject cabin)
    {
        cabin.Add<StaysUpright>();
        // The pilot is moved off centre, because the lower edge of the window would hide a pilot in the middle.
        cabin.Transform.LocalPosition += new Vector3(.35f, 0, 0);
        cabin.AddChild("Lamp", new(0, .3f, -1.5f)).Add<Glow>(static lamp =>
        {
            lamp.Colour = new(0xFFF0DC);
            lamp.Intensity = 1.4f;
            lamp.Radius = 0;
            lamp.Range = 2.4f;
        });
    }

    /// <summary>Adds the peg at the shuttle's doors, where astronauts and cargo items are loaded.</summary>
    void AddLoadingPeg()
    {
        var doorPosition = launchPosition + new Vector3(0, -1.45f, -1);
        game.ShuttlePeg = scene.AddMarker("Loading peg", doorPosition, yaw: 180).Add<SpaceShuttleSnapPeg>();
    }
}
