namespace Mobbi.Cars;

/// <summary>3D model of a frog-shaped body for a small toy car.</summary>
static class FrogCar
{
    public static Model Create()
    {
        var eyeBumps = Sdf.Sphere(.34f).At(.5f, 1.12f, 1).Mirrored();
        return AnimalCar.Create(AnimalCar.RoundBody.UnionWith(.2f, eyeBumps), Palette.Lime, seatColour: Palette.Leaf, static mesh =>
        {
            AnimalCar.DrawEyes(mesh, new(.5f, 1.24f, 1.1f), radius: .27f, yaw: 40);
            mesh.Paint = Palette.Pine;
            AnimalCar.DrawMouth(mesh, radius: .05f, new(0, .4f, 1.78f), new(.35f, .44f, 1.66f), new(.68f, .62f, 1.36f));
            // Pink cheeks.
            mesh.Paint = Palette.Blossom;
            mesh.ForBothSides(.78f, x => mesh.AddDot(new(x, .5f, 1.27f), new(x, .1f, 1), radius: .14f, detail: 3));
        }, AnimalCar.CreateBelly(height: .32f, Palette.Lime.Mix(Palette.Milk, .55f)));
    }
}
