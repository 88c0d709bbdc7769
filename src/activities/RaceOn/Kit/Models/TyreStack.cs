namespace Mobbi.RacingCars;

/// <summary>3D model of a stack of tyres, for the edge of a road and for the garage.</summary>
static class TyreStack
{
    public static Toy Create(int count, Colour rimColour) => new()
    {
        Name = "Tyres",
        Model = Model.Create(mesh =>
        {
            for (int i = 0; i < count; i++)
            {
                // The tyres are not exactly above each other.
                float angle = i * 2.4f;
                Vector3 position = new(.07f * MathF.Sin(angle), .38f + i * .72f, .07f * MathF.Cos(angle));
                using (mesh.PushTransform(position, roll: 90))
                    mesh.AddWheel(radius: .92f, thickness: .74f, i % 2 == 0 ? rimColour : Palette.Milk);
            }
        }),
    };
}
