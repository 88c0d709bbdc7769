using static Mobbi.Cars.Props;

namespace Mobbi.Cars;

/// <summary>3D model of the bunting strung from the workshop roof to both sides of the screen.</summary>
static class Bunting
{
    public static readonly Toy Toy = CreateProp("Bunting", static mesh =>
    {
        const int FlagCount = 11;
        const int StringSegments = 12;
        Colour[] flagColours = [Palette.Poppy, Palette.Honey, Palette.Leaf, Palette.Sky];
        mesh.ForBothSides(1, side =>
        {
            Vector3[] line = [.. Enumerable.Range(0, StringSegments + 1).Select(i => GetPointOnString(side, i / (float)StringSegments))];
            mesh.Paint = WorkshopModel.Cream;
            mesh.AddTube(radius: .05f, segments: 6, line);
            for (int i = 0; i < FlagCount; i++)
            {
                mesh.Paint = flagColours[i % flagColours.Length];
                using (mesh.PushTransform(GetPointOnString(side, (i + .6f) / FlagCount)))
                    mesh.AddExtruded(mesh.RoundedOutline(.05f, new(-.4f, 0), new(0, -.95f), new(.4f, 0)), thickness: .06f,
                        edgeRadius: .02f);
            }
        });

        // Returns a point on the sagging string of the bunting, which rises towards the edge of the screen.
        static Vector3 GetPointOnString(float side, float progress)
        {
            float rise = 4.4f * progress * progress;
            float sag = 2.2f * MathF.Sin(MathF.PI * progress);
            return new(side * 17 * progress, 7.9f + rise - sag, -.5f);
        }
    }, collisionShapes: []);
}
