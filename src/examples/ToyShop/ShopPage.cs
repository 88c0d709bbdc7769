namespace Toybox.Examples.ToyShop;

/// <summary>One wall of the toy shop: toys of a kind on shelves, each with its name, and somebody on every seat.</summary>
/// <param name="yaw">How the toys are turned: what drives looks along z, what stands looks at the viewer.</param>
sealed class ShopPage(float yaw, int columns, params Func<Toy>[] toys) : Scene
{
    const float Wide = 25, High = 14, Board = .35f;

    static readonly Look[] riders = [.. Folk.All.Take(9)];

    protected override void Build()
    {
        var eye = Add<Camera>(new(0, High / 2 + 4.2f, -75), "Camera");
        eye.IsMain = true;
        eye.Transform.LocalAngles = new(3.4f, 0, 0);
        eye.Field = 12.2f;
        eye.Sharp = new(1, 300);
        Add<Stage>().Shaded = new(new(-15, -1, -5), new(15, 16, 5));
        this.Paint("Wall", Model.Of(b =>
        {
            b.Paint = Palette.Milk.Mix(Palette.Sky, .35f).Shine(.1f);
            b.Box(new(60, 40, .5f), .1f, 1);
        }), new(0, High / 2, 4));

        int rows = (toys.Length + columns - 1) / columns;
        float cell = Wide / columns, storey = High / rows;
        for (int i = 0; i < toys.Length; i++)
        {
            float x = (i % columns - (columns - 1) / 2f) * cell, y = High - (i / columns + 1) * storey;
            Show(toys[i](), new(x, y, 0), new(cell * .92f, storey - Board - .75f));
        }
        for (int row = 0; row < rows; row++)
            Add(new Toy
            {
                Name = "Shelf",
                Role = Role.Backdrop,
                Model = Model.Of(b =>
                {
                    b.Paint = Palette.Straw.Mix(Palette.Cocoa, .25f).Shine(.4f);
                    using (b.At(0, -Board / 2, .5f)) b.Box(new(Wide + 2, Board, 6), .1f);
                }),
            }, new(0, row * storey, 0));
    }

    void Show(Toy toy, Vector3 at, Vector2 room)
    {
        var box = Room(toy).At(Matrix4x4.CreateFromQuaternion(Angle.Turn(0, yaw, 0)));
        var size = box.High - box.Low;
        float scale = MathF.Min(MathF.Min(room.X / size.X, room.Y / size.Y), 1.6f);
        // Roots may sink into the shelf; what hangs or floats is lifted onto it.
        float lift = box.Low.Y < -1.2f ? -box.Low.Y : 0;
        var thing = Add(toy, at + new Vector3(-box.Centre.X, lift, -MathF.Max(box.Low.Z, -2 / scale)) * scale, yaw, scale);
        if (thing.Get<Animator>() is { } machine && toy.Moves?.Bools.Contains("IsWorking") == true) machine.SetBool("IsWorking", true);
        int rider = toy.Name.Length;
        foreach (var mark in thing.GetAllBelow<SpotMark>())
            if (mark.Kind is SpotKind.Seat or SpotKind.Stand)
            {
                var guest = Add(Toy.Person(riders[rider++ % riders.Length]), parent: mark.Transform);
                guest.The<Animator>().SetBool("IsSitting", mark.Kind == SpotKind.Seat);
            }
        this.AddCaption(toy.Name, at + new Vector3(0, -.16f, -2.6f), .022f);
    }

    // With its pieces, and with room for those who sit or stand on it.
    internal static Bounds Room(Toy toy)
    {
        var box = toy.Puppet?.AtRest ?? toy.Model![Level.Middle].Bounds;
        foreach (var piece in toy.Pieces)
        {
            var other = Room(piece.Toy);
            box = new(Vector3.Min(box.Low, other.Low + piece.At), Vector3.Max(box.High, other.High + piece.At));
        }
        foreach (var spot in toy.Spots)
            if (spot.Kind is SpotKind.Seat or SpotKind.Stand)
            {
                float head = spot.At.Y + (spot.Kind == SpotKind.Seat ? 2.6f : 3.2f);
                for (var joint = spot.On; joint is { } on && on != Joint.Root; joint = toy.Puppet!.Find(on).On)
                    head += toy.Puppet!.Find(on).Pivot.Y;
                box = box with { High = box.High with { Y = MathF.Max(box.High.Y, head) } };
            }
        return box;
    }
}
