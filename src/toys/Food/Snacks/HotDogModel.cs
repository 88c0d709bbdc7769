using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a hot dog.</summary>
static class HotDogModel
{
    /// <summary>Creates the model of a hot dog lying along the x axis, with the given number of bites taken out.</summary>
    public static Model Create(int bites)
    {
        const float BiteLength = .42f;
        Paint bun = GoldenCrust.WithGloss(.4f);
        FoodPart[] parts =
        [
            new(CreateRoll(halfLength: 1, y: .42f, z: -.3f, radius: .4f), bun, Crumb.WithGloss(.1f)),
            new(CreateRoll(halfLength: 1, y: .42f, z: .34f, radius: .42f), bun, Crumb.WithGloss(.1f)),
            new(CreateRoll(halfLength: 1.4f, y: .72f, z: 0, radius: .27f), Palette.Poppy.Mix(Palette.Cocoa, .25f),
                InnerPaint: Palette.Blossom.Mix(Palette.Cocoa, .2f)),
        ];
        var eaten = Bites.FromEnd(bites, direction: -Vector3.UnitX, start: -1.75f, BiteLength, halfWidth: .7f);
        return FoodModel.Create(parts, eaten, DrawMustard);

        static Shape CreateRoll(float halfLength, float y, float z, float radius) =>
            Sdf.Capsule(new(-halfLength, y, z), new(halfLength, y, z), radius, radius);

        void DrawMustard(MeshBuilder mesh)
        {
            float bittenEnd = 1.5f - bites * BiteLength;
            var line = Enumerable.Range(0, 15)
                .Select(i => new Vector3(-1.35f + i * .19f, 1.03f, .14f * MathF.Sin(i * 1.6f)))
                .Where(point => point.X < bittenEnd);
            mesh.SetPaint(Palette.Honey).AddTube(radius: .065f, segments: 7, [.. line]);
        }
    }
}
