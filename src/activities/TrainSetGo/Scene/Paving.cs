namespace Mobbi.TrainSetGo;

/// <summary>What people stand on at a station: slabs along the rails, each in a shade of its own.</summary>
static class Paving
{
    /// <param name="behind">Rows behind the rails.</param>
    /// <param name="halves">Before the rails, row for row: how many slabs lie to each side of the middle.</param>
    public static Toy Create(Colour colour, Colour other, int behind, params int[] halves) => new()
    {
        Name = "Paving", Role = RenderRole.Backdrop, Model = Model.Create(mesh =>
        {
            const float Slab = 2 * Grid.PegSpacing;
            const float Bed = 1.7f;
            var shades = new Random(4);
            for (int row = -behind; row < halves.Length; row++)
            {
                int half = halves[Math.Max(row, 0)];
                float z = Railway.RailsZ + (row < 0 ? Bed : -Bed) - (row + .5f) * Slab;
                for (int x = -half; x < half; x++)
                    using (mesh.At((x + .5f) * Slab, .04f, z)) mesh.In(colour.Mix(other, shades.NextSingle()).Shine(.3f)).AddBoxTop(Slab,
                        Slab, .04f);
            }
        }),
    };
}
