namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a police car with two rooftop beacons.</summary>
static class PoliceCar
{
    public static Toy Create() => new Car("Police car", Palette.Milk, Palette.Ocean, Palette.Honey, mesh =>
    {
        mesh.Paint = Palette.Ocean;
        mesh.AddSidePanels(Car.Width + .06f, thickness: .1f, edgeRadius: .04f,
            mesh.CreateRoundedRectangle(radius: .1f, -1.05f, 1.02f, 1.05f, 1.72f));
        mesh.DrawOnBothSides(0, 1.37f, Car.Width + .1f, mesh =>
        {
            mesh.Paint = Palette.Honey;
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .34f), thickness: .1f, edgeRadius: .04f);
        });
        mesh.AddBeacon(-.6f, 4.02f, -.5f, Palette.Ocean);
        mesh.AddBeacon(-.6f, 4.02f, .5f, Palette.Poppy);
    }).Create();
}
