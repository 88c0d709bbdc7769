namespace Toybox.Toys.Scenery;

/// <summary>3D model of the striped roof of a <see cref="Carousel"/>, with lamps along its edge.</summary>
sealed record CarouselRoof(Colour Colour, Colour LampColour)
{
    const int LampCount = 12;
    const float LampCircleRadius = 4.32f;

    public void Draw(MeshBuilder mesh)
    {
        var profile = Outline.RoundedOpen(.1f, mesh.GetStepCount(2, min: 0),
            new(0, 0), new(4.3f, 0), new(4.3f, .45f), new(.3f, 2), new(0, 2.05f));
        mesh.AddRevolvedPanels(segments: 4, profile, CreateStripes(Colour));
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(new(0, 2.2f, 0), radius: .34f, detail: 5);
        foreach (var (i, direction) in Angle.Directions(LampCount, startAngle: 15).Index())
        {
            mesh.Paint = (i % 2 == 0 ? Palette.Honey : LampColour).WithGlow(1, coloured: true);
            mesh.AddSphere(direction.AtRadius(LampCircleRadius, .02f), radius: .2f, detail: 4);
        }
    }

    /// <summary>
    /// Returns the paints for the twelve sectors of a round floor or roof, alternating between the given colour and white.
    /// </summary>
    public static Paint[] CreateStripes(Colour colour) =>
        [.. Enumerable.Range(0, 12).Select(i => (i % 2 == 0 ? colour : Palette.Milk).WithGloss(.5f))];
}
