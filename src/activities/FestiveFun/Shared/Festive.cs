using static Toybox.Palette;

namespace Mobbi.FestiveFun;

/// <summary>The colours of the days before a winter feast, and what hangs everywhere then.</summary>
static class Festive
{
    public static readonly Colour Ribbon = new(0xD8323C);
    public static readonly Colour Fir = new(0x2F8F55);
    public static readonly Colour Gold = new(0xFFC23C);
    public static readonly Colour Snow = new(0xF7FAFF);

    /// <summary>Fir twigs that hang in bows, with baubles and small lights.</summary>
    public static Model Garland(float width, int bows, float sag, float thickness = .17f) => Model.Create(mesh =>
    {
        Vector3 At(float progress) => new((progress - .5f) * width, -sag * (1 - MathF.Pow(2 * (progress * bows % 1) - 1, 2)), 0);

        int steps = bows * 12;
        for (int i = 0; i <= steps; i++)
        {
            var position = At(MathF.Min((float)i / steps, .9999f));
            mesh.In(Fir.Mix(i % 2 == 0 ? Night : Leaf, .2f)).AddSphere(position.Add(y: .03f * (i % 3 - 1)),
                new Vector3(thickness * 1.2f, thickness, thickness), 3);
            if (i % 3 != 1) continue;
            mesh.Paint = (i / 3 % 3) switch { 0 => Gold.Emissive(1), 1 => Ribbon.Emissive(.7f, coloured: true),
                _ => Palette.Sky.Emissive(.7f, coloured: true) };
            mesh.AddSphere(position + new Vector3(0, -thickness * .7f, -thickness), thickness * .62f, 5);
        }
        for (int i = 0; i <= bows; i++)
        {
            mesh.In(Ribbon.Shine(.4f));
            float x = ((float)i / bows - .5f) * width;
            mesh.Both(thickness * 1.1f, side =>
            {
                using (mesh.At(new Vector3(x + side, .02f, -thickness), roll: side < 0 ? -20 : 20))
                    mesh.AddSphere(default, new Vector3(thickness * 1.2f, thickness * .75f, thickness * .5f), 5);
            });
            mesh.AddSphere(new(x, 0, -thickness * 1.2f), thickness * .5f, 4);
        }
    });
}
