namespace Mobbi.SchoolDays;

/// <summary>3D models of the toy rocket's launch pad and control panel.</summary>
static class LaunchSiteModels
{
    /// <summary>3D model of the toy rocket's launch pad.</summary>
    public static readonly Model LaunchPad = Model.Create(static mesh =>
    {
        Vector2[] padProfile = [new(0, 0), new(2.7f, 0), new(2.6f, .14f), new(0, .14f)];
        mesh.SetPaint(Palette.Milk.Mix(Palette.Night, .25f).WithGloss(.3f)).AddRevolved(segments: 40, edgeRadius: .05f, padProfile);
        Vector2[] ringProfile = [new(2.05f, 0), new(2.35f, 0), new(2.35f, .07f), new(2.05f, .07f)];
        mesh.SetPaint(Palette.Honey).AddRevolved(new(0, .1f, 0), segments: 40, edgeRadius: .03f, ringProfile);
    });

    /// <summary>3D model of the toy rocket's control panel, with a red button and a screen.</summary>
    public static readonly Model ControlPanel = Model.Create(static mesh =>
    {
        Vector3 cabinetSize = new(1.9f, 1.5f, 1.1f);
        mesh.SetPaint(Palette.Plum.WithGloss(.4f)).AddStandingBox(0, 0, .1f, cabinetSize, edgeRadius: .2f);
        using (mesh.PushTransform(new Vector3(0, 1.5f, -.05f), pitch: -28)) DrawLaunchButtons(mesh);
        DrawScreen(mesh);
    });

    static void DrawLaunchButtons(MeshBuilder mesh)
    {
        Vector3 deskSize = new(2, .3f, 1.5f);
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddBox(0, .1f, 0, deskSize, edgeRadius: .14f);
        Vector2[] redButtonProfile = [new(0, 0), new(.48f, 0), new(.45f, .26f), new(0, .34f)];
        mesh.SetPaint(Palette.Poppy.WithGloss(.8f)).AddRevolved(new(0, .22f, -.12f), segments: 28, edgeRadius: .1f, redButtonProfile);
        mesh.SetPaint(Palette.Honey).ForBothSides(.74f, x => mesh.AddSphere(new(x, .27f, -.3f), radius: .12f));
    }

    static void DrawScreen(MeshBuilder mesh)
    {
        Vector3 screenSize = new(1.6f, 1.2f, .24f);
        mesh.SetPaint(Palette.Night).AddStandingBox(0, 1.6f, .55f, screenSize, edgeRadius: .12f);
        const float CurveZ = .41f;
        Vector3[] flightCurve = [new(-.5f, 2, CurveZ), new(-.15f, 2.1f, CurveZ), new(.2f, 2.45f, CurveZ), new(.5f, 2.5f, CurveZ)];
        mesh.SetPaint(Palette.Lime.WithGlow(.8f)).AddTube(radius: .05f, segments: 6, flightCurve);
    }
}
