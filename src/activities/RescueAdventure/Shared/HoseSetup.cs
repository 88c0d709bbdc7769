namespace Mobbi.RescueAdventure;

/// <summary>Adds a fire hose and its nozzle to a fireman.</summary>
static class HoseSetup
{
    static readonly Colour red = new(0xC8342E);

    /// <summary>3D model of a fire hose nozzle, pointing along the Z axis.</summary>
    static readonly Model nozzleModel = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(Vector3.Zero, pitch: 90);
        mesh.SetPaint(Palette.Honey.WithGloss(.9f)).AddRevolved(segments: 18, edgeRadius: .03f, new(0, -.1f), new(.2f, -.1f),
            new(.2f, .32f), new(.13f, .45f), new(.17f, .7f), new(0, .7f));
        mesh.SetPaint(red).AddRevolved(segments: 18, edgeRadius: .03f, new(0, .12f), new(.26f, .12f), new(.26f, .32f), new(0, .32f));
        mesh.AddRevolved(segments: 18, edgeRadius: .03f, new(0, .6f), new(.24f, .6f), new(.24f, .75f), new(0, .75f));
    });

    /// <summary>Adds a fire hose nozzle to a fireman's right hand. Its parent is a marker for the grip.</summary>
    public static SceneObject AddNozzle(this SubScene scene, Human fireman)
    {
        var grip = scene.AddMarker("Grip", new(0, -.2f, .06f), parent: fireman.Require<RiggedModelRenderer>()[Joint.HandRight]);
        grip.LocalRotation = Angle.Euler(90, 0, 0);
        return grip.Object.AddChild("Nozzle").WithModel(nozzleModel);
    }

    /// <summary>Connects a hose to a nozzle.</summary>
    /// <param name="anchor">Fixed end of the hose.</param>
    /// <param name="isFlowing">Returns whether water is flowing through the hose.</param>
    public static Hose AddHose(this SceneObject nozzle, Colour colour, Transform anchor, Func<bool> isFlowing)
    {
        var end = nozzle.AddChild("Hose", new(0, 0, -.1f));
        end.Add<LineRenderer>(line =>
        {
            line.IsTube = true;
            line.Colour = colour;
        });
        return end.Add<Hose>(hose =>
        {
            hose.hoseAnchor = anchor;
            hose.isFlowing = isFlowing;
        });
    }
}
