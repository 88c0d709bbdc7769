namespace Mobbi.Cars;

/// <summary>3D model of a whale-shaped body for a small toy car.</summary>
static class WhaleCar
{
    public static Model Create()
    {
        var tail = Sdf.Capsule(new(0, .7f, -1.3f), new(0, 1.25f, -2.05f), radius: .4f, endRadius: .14f);
        var flukes = Sdf.Ellipsoid(.42f, .1f, .28f).Rotated(-30, 35).At(.36f, 1.38f, -2.15f).Mirrored();
        var blue = Palette.Ocean.Mix(Palette.Sky, .35f);
        return AnimalCar.Create(AnimalCar.RoundBody.UnionWith(.35f, tail, flukes), blue, seatColour: Palette.Sky, static mesh =>
        {
            AnimalCar.DrawEyes(mesh, new(.84f, .78f, 1), radius: .2f, yaw: 45);
            mesh.Paint = Palette.Night;
            AnimalCar.DrawMouth(mesh, radius: .045f, new(0, .42f, 1.79f), new(.3f, .44f, 1.7f), new(.62f, .55f, 1.46f));
        }, AnimalCar.CreateBelly(height: .34f, Palette.Milk));
    }
}
