using System.Globalization;

namespace Mobbi.RacingCars;

/// <summary>3D models of the numbers for counting collected stars.</summary>
static class NumberModels
{
    /// <summary>Creates a 3D model of a yellow number with a white outline.</summary>
    public static Toy Create(int number) => new()
    {
        Name = $"Number {number}",
        Model = Model.Create(mesh =>
        {
            const float DigitWidth = .82f;
            string digits = number.ToString(CultureInfo.InvariantCulture);
            for (int i = 0; i < digits.Length; i++)
            {
                float x = (i - (digits.Length - 1) / 2f) * DigitWidth;
                mesh.SetPaint(Palette.Milk);
                using (mesh.PushTransform(x, 0, .12f)) mesh.AddGlyph(digits[i], height: 1.3f, thickness: .17f);
                mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .1f));
                using (mesh.PushTransform(x, .07f, -.04f)) mesh.AddGlyph(digits[i], height: 1.16f, thickness: .115f);
            }
        }),
    };
}
