using static Toybox.Curves;

namespace Toybox.Toys.Scenery;

/// <summary>Model of a school with a ringing bell in its tower.</summary>
sealed record School(Colour WallColour)
{
    const Joint Bell = Joint.Turret;

    // Animation of the ringing bell, which swings less and less in the last second, and then pauses.
    static readonly Clip ringing = Clip.Loop("Ringing", seconds: 6, (pose, t) =>
    {
        const float RingingSeconds = 3;
        float timeLeft = RingingSeconds - t;
        if (timeLeft > 0) pose.Rotate(Bell, z: 26 * SineWave(t, 1) * MathF.Min(timeLeft, 1));
    });

    public Toy CreateToy()
    {
        PublicBuilding building = new(BayCount: 5, StoreyCount: 2, WallColour, TrimColour: Palette.Milk, DrawBellTower);
        var model = ToyRig.Create(building.Draw);
        model.AddMovingPart(Bell, new(0, 8.95f, -1.05f), DrawBell);
        return new() { Name = "School", RiggedModel = model, Controller = WorkControllers.CreateWorking(ringing) };
    }

    void DrawBellTower(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, 0, -1.5f);
        mesh.Paint = WallColour.WithGloss(.45f);
        mesh.AddStandingBox(0, -.1f, 0, size: new(2.3f, 1.9f, 1.8f), edgeRadius: .14f);
        using (mesh.PushTransform(new Vector3(0, .95f, -.98f), scale: .78f)) mesh.AddClock(Palette.Poppy);
        mesh.Paint = Palette.Milk.WithGloss(.6f);
        mesh.AddStandingBox(0, 1.75f, 0, size: new(2.6f, .24f, 2.1f), edgeRadius: .1f);
        mesh.ForBothSides(.85f, x =>
            mesh.ForBothSides(.7f, z => mesh.AddStandingBox(x, 1.9f, z, size: new(.2f, 1.35f, .2f), edgeRadius: .07f, steps: 1)));
        mesh.Paint = Palette.Poppy;
        using (mesh.PushTransform(0, 3.2f, 0)) mesh.AddCrystal(radius: 1.75f, height: 1.1f, sides: 4, top: .06f, edgeRadius: .08f);
    }

    /// <summary>Draws the school bell. The origin is at its upper end.</summary>
    static void DrawBell(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey;
        mesh.AddRevolved(segments: 22,
            Outline.SmoothOpen(new(.5f, -1), new(.44f, -.85f), new(.32f, -.5f), new(.28f, -.25f), new(0, -.1f)));
        mesh.AddRevolved(segments: 22, edgeRadius: .04f, new(.36f, -1.02f), new(.53f, -1.02f), new(.53f, -.9f), new(.36f, -.9f));
        mesh.AddSphere(new(0, -1.05f, 0), radius: .14f, detail: 4);
    }
}
