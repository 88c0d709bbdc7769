namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shapes and colours of the 3D model of the teddy bear.</summary>
static class Teddy
{
    static readonly Colour lightFur = new(0xF0D2A0);

    internal static readonly Biped Plan = Bear.Plan with
    {
        Body = new(.6f, .62f, .54f),
        LegLength = .16f,
        LegThickness = .24f,
        ArmLength = .58f,
        ArmThickness = .18f,
        BodyColour = new(0xD89A58),
        BellyColour = null,
        FootColour = lightFur,
        Head = Bear.Plan.Head with
        {
            Size = .74f,
            MuzzleColour = lightFur,
            CheekColour = new(0xE88070),
            EyeSize = .14f,
            InnerEarColour = lightFur,
        },
        Extras = [new(Joint.Body, DrawBowTie)],
    };

    static void DrawBowTie(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Poppy;
        foreach (int side in stackalloc[] { -1, 1 })
            mesh.AddMetaballs([new(side * .22f, .82f, .5f, .14f), new(side * .24f, .7f, .5f, .13f), new(side * .07f, .76f, .52f, .09f)],
                blendDistance: .08f, detail: 5);
        mesh.AddSphere(new(0, .76f, .56f), radius: .1f, detail: 3);
    }
}
