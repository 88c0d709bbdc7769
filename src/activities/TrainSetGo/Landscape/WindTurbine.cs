namespace Mobbi.TrainSetGo;

/// <summary>3D model of the wind turbines on the hills.</summary>
static class WindTurbine
{
    const float Height = 6.5f;

    // A white turbine would not stand out against the bright sky over the hills.
    static readonly Colour steel = Palette.Sky.Mix(Palette.Ocean, .15f);

    public static Toy Toy { get; } = new()
    {
        Name = "Wind turbine",
        RiggedModel = Build(),
        IdleClip = Clip.Loop("Turning", seconds: 5, static (pose, t) => pose.Rotate(Joint.Rotor, z: -t * 72)),
    };

    static RiggedModel Build()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, default);
        model.AddBone(Joint.Rotor, Joint.Body, new(0, Height, -.75f));
        model.AddPart(Joint.Body, Model.Create(DrawTower));
        model.AddPart(Joint.Rotor, Model.Create(DrawRotor));
        return model;
    }

    static void DrawTower(MeshBuilder mesh)
    {
        mesh.SetPaint(steel).AddRevolved(segments: 16, edgeRadius: .05f, new(.42f, 0), new(.22f, Height), new(0, Height));
        mesh.AddSphere(new(0, Height, 0), new Vector3(.42f, .42f, .75f), detail: 5);
    }

    static void DrawRotor(MeshBuilder mesh)
    {
        var blade = mesh.RoundedOutline(.12f, new(-.12f, .2f), new(.15f, .2f), new(.48f, .9f), new(.16f, 3), new(-.14f, 3));
        mesh.SetPaint(steel);
        for (int i = 0; i < 3; i++)
            using (mesh.PushTransform(Vector3.Zero, roll: i * 120)) mesh.AddExtruded(blade, thickness: .14f, edgeRadius: .06f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.1f), radius: .36f, detail: 5);
    }
}
