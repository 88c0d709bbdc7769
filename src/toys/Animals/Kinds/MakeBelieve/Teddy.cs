namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the teddy bear model.</summary>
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
        const float KnotY = .76f;
        mesh.SetPaint(Palette.Poppy).ForBothSides(1, DrawLoop);
        mesh.AddSphere(new(0, KnotY, .56f), radius: .1f, detail: 3);

        void DrawLoop(float side)
        {
            Vector4 upperEnd = new(side * .22f, KnotY + .06f, .5f, .14f);
            Vector4 lowerEnd = new(side * .24f, KnotY - .06f, .5f, .13f);
            Vector4 narrowEnd = new(side * .07f, KnotY, .52f, .09f);
            mesh.AddMetaballs([upperEnd, lowerEnd, narrowEnd], blendDistance: .08f, detail: 5);
        }
    }
}
