using static Mobbi.FestiveFun.Festive;

namespace Mobbi.FestiveFun;

/// <summary>Garland of fir twigs hanging in arcs, with glowing baubles, and a bow at both ends of each arc.</summary>
/// <param name="Width">Distance between the two ends of the garland, in units.</param>
/// <param name="Sag">Vertical distance from the ends to the lowest point of each arc, in units.</param>
sealed record Garland(float Width, int ArcCount, float Sag)
{
    const int TwigsPerArc = 12;
    const int TwigsPerBauble = 3;

    static readonly Colour[] twigColours = [Fir.Mix(Palette.Night, .2f), Fir.Mix(Palette.Leaf, .2f)];

    static readonly Paint[] baublePaints =
        [Gold.WithGlow(1), Ribbon.WithGlow(.7f, coloured: true), Palette.Sky.WithGlow(.7f, coloured: true)];

    /// <summary>Radius of the twigs, in units. The baubles and bows scale with it.</summary>
    public float Thickness { get; init; } = .17f;

    /// <summary>Creates the 3D model of the garland. The origin is midway between its two ends.</summary>
    public Model CreateModel() => Model.Create(mesh =>
    {
        int lastTwig = ArcCount * TwigsPerArc;
        for (int twig = 0; twig <= lastTwig; twig++)
        {
            using var _ = mesh.PushTransform(GetHangingPoint((float)twig / lastTwig));
            DrawTwig(mesh, twig);
            var (bauble, twigAfterBauble) = Math.DivRem(twig, TwigsPerBauble);
            if (twigAfterBauble == 1) DrawBauble(mesh, baublePaints[bauble % baublePaints.Length]);
        }
        mesh.DrawInRow(count: ArcCount + 1, spacing: Width / ArcCount, _ => DrawBow(mesh));
    });

    /// <summary>Returns a point on the garland.</summary>
    /// <param name="progress">Position along the garland, from 0 at the left end to 1 at the right end.</param>
    Vector3 GetHangingPoint(float progress)
    {
        // The right end belongs to the last arc, not to the start of another one.
        progress = MathF.Min(progress, .9999f);
        float arcProgress = progress * ArcCount % 1;
        return new((progress - .5f) * Width, -Sag * Curves.Arc(arcProgress), 0);
    }

    void DrawTwig(MeshBuilder mesh, int index)
    {
        const float Unevenness = .03f;
        float height = (index % 3 - 1) * Unevenness;
        mesh.SetPaint(twigColours[index % 2]).AddSphere(new(0, height, 0), Thickness * new Vector3(1.2f, 1, 1), detail: 3);
    }

    void DrawBauble(MeshBuilder mesh, Paint paint) =>
        mesh.SetPaint(paint).AddSphere(Thickness * new Vector3(0, -.7f, -1), radius: Thickness * .62f, detail: 5);

    void DrawBow(MeshBuilder mesh)
    {
        mesh.SetPaint(Ribbon.WithGloss(.4f));
        mesh.ForBothSides(Thickness * 1.1f, x =>
        {
            using (mesh.PushTransform(new Vector3(x, .02f, -Thickness), roll: x < 0 ? -20 : 20))
                mesh.AddSphere(default, Thickness * new Vector3(1.2f, .75f, .5f), detail: 5);
        });
        mesh.AddSphere(new(0, 0, -Thickness * 1.2f), radius: Thickness * .5f, detail: 4);
    }
}
