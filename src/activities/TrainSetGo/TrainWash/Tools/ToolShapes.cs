namespace Mobbi.TrainSetGo;

/// <summary>3D models of the train wash tools.</summary>
static class ToolShapes
{
    public const float CurtainArmLength = 1.7f;
    public const float CurtainWidth = 2.4f;

    public static readonly Vector3 GunNozzlePosition = new(0, .5f, 1.5f);
    public static readonly Vector3 GunHosePosition = new(0, -.62f, -.42f);

    /// <summary>3D model of a water gun pointing along +z. The origin is at the grip.</summary>
    public static readonly Model WaterGun = Model.Create(static mesh =>
    {
        // Handle and trigger guard of the water gun.
        mesh.SetPaint(Palette.Ocean).AddTube(10, static t => .25f - .03f * t, new(0, .35f, -.15f), GunHosePosition.Add(y: .12f));
        mesh.SetPaint(Palette.Milk).AddTube(radius: .075f, segments: 7, new(0, .15f, .45f), new(0, -.15f, .36f), new(0, -.3f, .16f));
        using (mesh.PushTransform(GunNozzlePosition with { Z = 0 }, pitch: 90)) DrawBarrel(mesh);
    });

    /// <summary>
    /// 3D model of the shower curtain's frame. It is hinged along the x axis, with two arms that reach towards the camera and carry a bar.
    /// </summary>
    public static readonly Model CurtainFrame = Model.Create(static mesh =>
    {
        const float HalfWidth = CurtainWidth / 2;
        mesh.SetPaint(Palette.Milk).AddTube(radius: .14f, segments: 8, new(-HalfWidth, 0, 0), new(HalfWidth, 0, 0));
        mesh.ForBothSides(HalfWidth - .1f, x => mesh.AddTube(radius: .1f, segments: 8, new(x, 0, 0), new(x, 0, -CurtainArmLength)));
        mesh.SetPaint(Palette.Honey)
            .AddTube(radius: .24f, segments: 10, new(-HalfWidth, 0, -CurtainArmLength), new(HalfWidth, 0, -CurtainArmLength));
    });

    // Adds the water gun's tank and nozzle to the mesh. The barrel points along +y.
    static void DrawBarrel(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Carrot).AddSphere(new(0, .05f, 0), new Vector3(.52f, .85f, .52f), detail: 7);
        mesh.SetPaint(Palette.Milk)
            .AddRevolved(segments: 18, edgeRadius: .04f, new(0, .66f), new(.38f, .66f), new(.38f, .86f), new(0, .86f));
        mesh.SetPaint(Palette.Honey).AddRevolved(segments: 20, edgeRadius: .05f,
            new(0, .8f), new(.24f, .8f), new(.26f, 1.1f), new(.48f, 1.42f), new(.48f, 1.54f), new(0, 1.54f));
        // Water in the nozzle of the water gun and at the back of its tank.
        mesh.SetPaint(Palette.Sky).AddSphere(new(0, 1.52f, 0), new Vector3(.34f, .06f, .34f), detail: 4);
        mesh.AddSphere(new(0, -.1f, -.55f), new Vector3(.3f, .42f, .3f), detail: 5);
        mesh.SetPaint(Palette.Milk).ForBothSides(.5f, x => mesh.AddDot(new(x, .05f, 0), new(MathF.Sign(x), 0, 0), radius: .2f));
    }
}
