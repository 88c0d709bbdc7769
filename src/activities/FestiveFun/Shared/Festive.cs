using static Toybox.Palette;

namespace Mobbi.FestiveFun;

/// <summary>Colours and decorations that are shared by the scenes of the winter holiday play set.</summary>
static class Festive
{
    public static readonly Colour Ribbon = new(0xD8323C);
    public static readonly Colour Fir = new(0x2F8F55);
    public static readonly Colour Gold = new(0xFFC23C);
    public static readonly Colour Snow = new(0xF7FAFF);

    /// <summary>Creates the model of a garland of fir twigs that hangs in arcs, with baubles and small lights.</summary>
    /// <param name="arcCount">Number of arcs.</param>
    /// <param name="sag">Vertical distance between the ends and the lowest point of each arc, in units.</param>
    public static Model CreateGarland(float width, int arcCount, float sag, float thickness = .17f) => Model.Create(mesh =>
    {
        const int StepsPerArc = 12;
        // The end of the garland belongs to the last arc.
        const float LastProgress = .9999f;
        int steps = arcCount * StepsPerArc;
        for (int i = 0; i <= steps; i++)
        {
            var position = GetPosition(MathF.Min((float)i / steps, LastProgress));
            DrawNeedles(mesh, i, position, thickness);
            bool hasBauble = i % 3 == 1;
            if (hasBauble) DrawBauble(mesh, i / 3, position, thickness);
        }
        for (int i = 0; i <= arcCount; i++) DrawBow(mesh, x: ((float)i / arcCount - .5f) * width, thickness);

        Vector3 GetPosition(float progress)
        {
            // Position within the current arc, from -1 to 1.
            float arcProgress = 2 * (progress * arcCount % 1) - 1;
            return new((progress - .5f) * width, -sag * (1 - MathF.Pow(arcProgress, 2)), 0);
        }
    });

    static void DrawNeedles(MeshBuilder mesh, int index, Vector3 position, float thickness)
    {
        var colour = Fir.Mix(index % 2 == 0 ? Night : Leaf, .2f);
        var centre = position.Add(y: .03f * (index % 3 - 1));
        mesh.SetPaint(colour).AddSphere(centre, new Vector3(thickness * 1.2f, thickness, thickness), detail: 3);
    }

    static void DrawBauble(MeshBuilder mesh, int index, Vector3 position, float thickness)
    {
        var paint = (index % 3) switch
        {
            0 => Gold.WithGlow(1),
            1 => Ribbon.WithGlow(.7f, coloured: true),
            _ => Palette.Sky.WithGlow(.7f, coloured: true),
        };
        mesh.SetPaint(paint).AddSphere(position + new Vector3(0, -thickness * .7f, -thickness), thickness * .62f, detail: 5);
    }

    static void DrawBow(MeshBuilder mesh, float x, float thickness)
    {
        mesh.SetPaint(Ribbon.WithGloss(.4f));
        mesh.ForBothSides(thickness * 1.1f, side =>
        {
            using (mesh.PushTransform(new Vector3(x + side, .02f, -thickness), roll: side < 0 ? -20 : 20))
                mesh.AddSphere(default, new Vector3(thickness * 1.2f, thickness * .75f, thickness * .5f), detail: 5);
        });
        mesh.AddSphere(new(x, 0, -thickness * 1.2f), thickness * .5f, detail: 4);
    }
}
