using static Mobbi.RacingCars.CarDimensions;

namespace Mobbi.RacingCars;

/// <summary>3D model of the chassis between the wheels of a racing car.</summary>
static class WheelChassis
{
    public static Model Create(Colour colour, Colour bumperColour) => Model.Create(mesh =>
    {
        const float Bottom = .48f;
        mesh.SetPaint(colour).AddStandingBox(0, Bottom, 0, new(1.8f, DeckHeight - Bottom, 4.9f), edgeRadius: .2f, steps: 2);
        mesh.SetPaint(bumperColour);
        foreach (float z in stackalloc[] { 2.5f, -2.5f }) mesh.AddBox(0, .62f, z, new(2.3f, .32f, .34f), edgeRadius: .15f);
        // Axles.
        mesh.SetPaint(Dark);
        foreach (float z in stackalloc[] { FrontAxle, BackAxle })
            mesh.AddTube(radius: .13f, segments: 8, new(-WheelOffset, .86f, z), new(WheelOffset, .86f, z));
        mesh.SetPaint(colour);
        mesh.ForFourCorners(.45f, 1.2f, (x, z) => AddPeg(mesh, x, z));
    });

    static void AddPeg(MeshBuilder mesh, float x, float z) => mesh.AddRevolved(new(x, DeckHeight - .02f, z), segments: 16, edgeRadius: .05f,
        new(0, 0), new(.28f, 0), new(.28f, .18f), new(0, .18f));
}
