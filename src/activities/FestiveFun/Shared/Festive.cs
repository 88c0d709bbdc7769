using static Toybox.Palette;

namespace Mobbi.FestiveFun;

/// <summary>The colours of the days before a winter feast, and what hangs everywhere then.</summary>
static class Festive
{
    public static readonly Colour Ribbon = new(0xD8323C), Fir = new(0x2F8F55), Gold = new(0xFFC23C), Snow = new(0xF7FAFF);

    /// <summary>Fir twigs that hang in bows, with baubles and small lights.</summary>
    public static Model Garland(float wide, int bows, float sag, float thick = .17f) => Model.Of(b =>
    {
        Vector3 At(float share) => new((share - .5f) * wide, -sag * (1 - MathF.Pow(2 * (share * bows % 1) - 1, 2)), 0);

        int steps = bows * 12;
        for (int i = 0; i <= steps; i++)
        {
            var place = At(MathF.Min((float)i / steps, .9999f));
            b.In(Fir.Mix(i % 2 == 0 ? Night : Leaf, .2f)).Ball(place.Add(y: .03f * (i % 3 - 1)),
                new Vector3(thick * 1.2f, thick, thick), 3);
            if (i % 3 != 1) continue;
            b.Paint = (i / 3 % 3) switch { 0 => Gold.Emissive(1), 1 => Ribbon.Emissive(.7f, coloured: true),
                _ => Palette.Sky.Emissive(.7f, coloured: true) };
            b.Ball(place + new Vector3(0, -thick * .7f, -thick), thick * .62f, 5);
        }
        for (int i = 0; i <= bows; i++)
        {
            b.In(Ribbon.Shine(.4f));
            float x = ((float)i / bows - .5f) * wide;
            b.Both(thick * 1.1f, side =>
            {
                using (b.At(new Vector3(x + side, .02f, -thick), roll: side < 0 ? -20 : 20))
                    b.Ball(default, new Vector3(thick * 1.2f, thick * .75f, thick * .5f), 5);
            });
            b.Ball(new(x, 0, -thick * 1.2f), thick * .5f, 4);
        }
    });
}
