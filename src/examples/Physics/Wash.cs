namespace Toybox.Examples;

/// <summary>A tractor drives to and fro through a gate hung with strips of cloth.</summary>
sealed class Wash : Meadow
{
    protected override Colour Ground(int x, int z, float share) =>
        x is -1 or 0 ? Palette.Straw.Mix(Palette.Honey, .08f + share * .08f) : base.Ground(x, z, share);

    protected override void Furnish()
    {
        const float High = 5.6f, Half = 3;
        var tractor = Add(Toy.Tractor(), new(0, 0, 8.6f), 180);
        tractor.With<Shuttle>(shuttle => shuttle.by = new(0, 0, -10));
        var feelers = new List<CapsuleCollider>();
        // The bonnet is low and narrow, the roof high and wide.
        foreach (var (z, radius, high) in new[] { (1.9f, .6f, 2.6f), (.9f, .6f, 2.8f), (-.2f, .8f, 4.9f), (-1.5f, .8f, 4.9f) })
            for (int side = -1; side <= 1; side++)
            {
                var feeler = tractor.Child("Feeler", new(side * radius, high / 2, z));
                feelers.Add(feeler.With<CapsuleCollider>(rod => (rod.Radius, rod.Height) = (radius, high)));
            }

        Stand("Gate", Model.Of(b =>
        {
            b.Paint = Palette.Ocean;
            foreach (float x in stackalloc[] { -Half, Half }) b.Tube(.2f, 12, new(x, 0, 0), new(x, High, 0));
            b.Paint = Palette.Honey;
            b.Tube(.24f, 12, new(-Half - .3f, High, 0), new(Half + .3f, High, 0));
        }), new(0, 0, 3));
        Add(Toy.Person(Folk.Farmer), yaw: 0, parent: tractor.Find("Seat")!.Transform).Get<Animator>()!.Play(FigureClips.Steering);
        Add(Toy.Person(Folk.Ravi), new(-6.4f, 0, .6f), 130);
        Add(Toy.Animal("chicken"), new(5.6f, 0, .4f), -130);
        Colour[] colours = [Palette.Poppy, Palette.Milk, Palette.Sky, Palette.Milk, Palette.Poppy, Palette.Milk, Palette.Sky];
        for (int i = 0; i < colours.Length; i++)
        {
            var strip = Add("Strip", new((i - 3) * .8f, High - .1f, 3));
            strip.With<MeshRenderer>(look => (look.IsLit, look.Colour) = (true, colours[i]));
            strip.With<Cloth>(cloth => (cloth.Size, cloth.Capsules) = (new(.74f, 4.6f), feelers));
        }
    }
}
