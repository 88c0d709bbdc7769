using static Toybox.Toys.Practices.Sketch;

namespace Mobbi.AmusementPark;

/// <summary>What is seen all over the park.</summary>
static class ParkToys
{
    public static readonly Colour Brass = new(0xE8B04A), Oak = new(0xB9794A);

    public static Toy Chimney { get; } = Moulded("Chimney", static b => b.In(Brass).Turn(default, 20, .07f,
        new(0, 0), new(.3f, 0), new(.3f, .55f), new(.54f, 1), new(.54f, 1.22f), new(.36f, 1.22f), new(.33f, .95f), new(0, .95f)));
}
