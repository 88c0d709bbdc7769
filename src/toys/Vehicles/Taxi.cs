namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a taxi with a chequered band on each side and a roof sign.</summary>
static class Taxi
{
    public static Toy Create() => new Car("Taxi", Palette.Honey, Palette.Honey, Palette.Milk, mesh =>
    {
        for (int i = 0; i < 10; i++)
        {
            mesh.Paint = i % 2 == 0 ? Palette.Night : Palette.Milk;
            foreach (float side in stackalloc[] { -1f, 1f })
                mesh.AddBox((i - 4.5f) * .22f, 1.5f, side * (Car.Width / 2 + .01f), size: new(.22f, .22f, .08f), edgeRadius: .02f,
                    steps: 1);
        }
        mesh.Paint = Palette.Milk.WithGlow(1);
        mesh.AddStandingBox(-.6f, 4, 0, size: new(.5f, .42f, 1.2f), edgeRadius: .14f);
    }).Create();
}
