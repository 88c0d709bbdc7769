namespace Toybox.Examples.ToyShop;

/// <summary>One wall of the toy shop: toys of a kind on shelves, each with its name, and somebody on every seat.</summary>
/// <param name="yaw">How the toys are turned: what drives looks along z, what stands looks at the viewer.</param>
sealed class ShopPage(float yaw, int columns, params Func<Toy>[] toys) : Scene
{
    const float Wide = 25, High = 14, Board = .35f;

    static readonly Look[] riders = [.. Folk.All.Take(9)];

    protected override void Build()
    {
        var eye = Add<Camera>(new(0, High / 2 + 2.4f, -31), "Camera");
        eye.IsMain = true;
        (eye.Transform.LocalAngles, eye.Field) = (new(5, 0, 0), 29);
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
        var box = toy.Puppet?.AtRest ?? toy.Model![Level.Far].Bounds;
        var seen = box.At(Matrix4x4.CreateFromQuaternion(Angle.Turn(0, yaw, 0)));
        float scale = MathF.Min(room.X / (seen.High.X - seen.Low.X), room.Y / (MathF.Max(seen.High.Y, seen.High.Y - seen.Low.Y) + .4f));
        scale = MathF.Min(scale, 1.6f);
        var thing = Add(toy, at + new Vector3(-seen.Centre.X, -MathF.Min(seen.Low.Y, 0), 0) * scale, yaw, scale);
        int rider = toy.Name.Length;
        foreach (var mark in thing.GetAllBelow<SpotMark>())
            if (mark.Kind is SpotKind.Seat or SpotKind.Stand)
            {
                var guest = Add(Toy.Person(riders[rider++ % riders.Length]), parent: mark.Transform);
                guest.Get<Actor>()!.Player = new(mark.Kind == SpotKind.Seat ? mark.Object.Name == "Seat" ? FigureClips.Steering : FigureClips.Sitting : FigureClips.Idling);
            }
        var caption = Add<Caption>(at + new Vector3(0, -.16f, -2.6f), toy.Name);
        (caption.Text, caption.Size) = (toy.Name, .022f);
    }
}
