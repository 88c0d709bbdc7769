using static Toybox.Palette;

namespace Mobbi.FestiveFun;

/// <summary>Colours and decorations that are shared by the scenes of the winter holiday play set.</summary>
static class Festive
{
    public static readonly Colour Ribbon = new(0xD8323C);
    public static readonly Colour Fir = new(0x2F8F55);
    public static readonly Colour Gold = new(0xFFC23C);
    public static readonly Colour Snow = new(0xF7FAFF);

    static readonly Colour[] twigColours = [Fir.Mix(Night, .2f), Fir.Mix(Leaf, .2f)];

    static readonly Paint[] baublePaints =
        [Gold.WithGlow(1), Ribbon.WithGlow(.7f, coloured: true), Palette.Sky.WithGlow(.7f, coloured: true)];

    /// <summary>Creates the model of a garland of fir twigs that hangs in arcs, with glowing baubles, and bows between the arcs.</summary>
    /// <param name="sag">Vertical distance between the ends and the lowest point of each arc, in units.</param>
    public static Model CreateGarland(float width, int arcCount, float sag, float thickness = .17f) => Model.Create(mesh =>
    {
        const int TwigsPerArc = 12;
        const int TwigsPerBauble = 3;
        // The end of the garland belongs to the last arc.
        const float LastProgress = .9999f;
        int lastTwig = arcCount * TwigsPerArc;
        for (int i = 0; i <= lastTwig; i++)
        {
            using var _ = mesh.PushTransform(GetPosition(MathF.Min((float)i / lastTwig, LastProgress)));
            DrawTwig(mesh, i, thickness);
            var (bauble, twigInGroup) = Math.DivRem(i, TwigsPerBauble);
            if (twigInGroup == 1) DrawBauble(mesh, baublePaints[bauble % baublePaints.Length], thickness);
        }
        mesh.DrawInRow(arcCount + 1, spacing: width / arcCount, _ => DrawBow(mesh, thickness));

        Vector3 GetPosition(float progress)
        {
            // Position within the current arc, from -1 to 1.
            float arcProgress = 2 * (progress * arcCount % 1) - 1;
            return new((progress - .5f) * width, -sag * (1 - MathF.Pow(arcProgress, 2)), 0);
        }
    });

    // Neighbouring twigs differ in colour and height, so that the garland looks bushy.
    static void DrawTwig(MeshBuilder mesh, int index, float thickness)
    {
        float y = .03f * (index % 3 - 1);
        mesh.SetPaint(twigColours[index % twigColours.Length]);
        mesh.AddSphere(new(0, y, 0), new Vector3(thickness * 1.2f, thickness, thickness), detail: 3);
    }

    static void DrawBauble(MeshBuilder mesh, Paint paint, float thickness) =>
        mesh.SetPaint(paint).AddSphere(new(0, -thickness * .7f, -thickness), thickness * .62f, detail: 5);

    static void DrawBow(MeshBuilder mesh, float thickness)
    {
        mesh.SetPaint(Ribbon.WithGloss(.4f));
        mesh.ForBothSides(thickness * 1.1f, x =>
        {
            using (mesh.PushTransform(new Vector3(x, .02f, -thickness), roll: x < 0 ? -20 : 20))
                mesh.AddSphere(default, new Vector3(thickness * 1.2f, thickness * .75f, thickness * .5f), detail: 5);
        });
        mesh.AddSphere(new(0, 0, -thickness * 1.2f), thickness * .5f, detail: 4);
    }
}
