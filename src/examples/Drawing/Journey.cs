namespace Toybox.Examples;

/// <summary>Three places side by side, from noon to night. The light melts while the camera glides along.</summary>
sealed class Journey : Scene
{
    protected override void Build()
    {
        var eye = Add<Camera>(new(0, 8, -24), "Camera");
        (eye.IsMain, eye.Transform.LocalAngles) = (true, new(6, 0, 0));
        eye.With<Traveller>();
        this.RaiseHills(parent: Add("Hills", new(Grid.Neighbour, 0, 0)).Transform);
        var lantern = Model.Of(b =>
        {
            b.Paint = Palette.Night;
            b.Turn(14, .06f, new(.35f, 0), new(.12f, .3f), new(.1f, 2.9f), new(0, 2.9f));
            b.Paint = Palette.Honey.Lit(1);
            b.Ball(new(0, 3.2f, 0), .42f, 6);
        });
        var tree = Model.Of(b => b.RoundTree(Palette.Leaf, Palette.Poppy));
        Mood[] moods = [Moods.Day, Moods.Dusk, Moods.Evening];
        for (int i = 0; i < moods.Length; i++)
        {
            float x = i * Grid.Neighbour;
            Add<Stage>(new(x, 0, 0)).Mood = moods[i] with { Lamps = [new(new(-4, 3.2f, 2), 7, new(.9f, .62f, .3f)),
                new(new(5, 3.2f, 4), 7, new(.9f, .62f, .3f))] };
            this.Pave(4, -2, 3, static (_, _, share) => Backdrops.Grass(share), parent: Add("Floor", new(x, 0, 0)).Transform);
            foreach (var (at, size) in new[] { (new Vector3(-10, 0, 8), 1f), (new(9, 0, 9), .85f), (new(15, 0, 7), 1.1f) })
                Add(new Toy { Name = "Tree", Model = tree }, at with { X = x + at.X }, scale: size);
            foreach (var at in new[] { new Vector3(-4, 0, 2), new(5, 0, 4) })
            {
                var post = Add(new Toy { Name = "Lantern", Model = lantern }, at with { X = x + at.X });
                post.Child("Halo", new(0, 3.2f, -.5f)).With<Halo>().Radius = 2.2f;
            }
            Add(Toy.Animal(i == 1 ? "duck" : "sheep"), new(x, 0, 1), 150);
        }
    }
}
