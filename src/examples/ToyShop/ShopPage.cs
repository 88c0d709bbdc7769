namespace Toybox.Examples.ToyShop;

/// <summary>One wall of the toy shop: toys of a kind on shelves, each with its name, and somebody on every seat.</summary>
/// <param name="yaw">How the toys are turned: what drives looks along z, what stands looks at the viewer.</param>
sealed class ShopPage(float yaw, int columns, params Func<Toy>[] toys) : Scene
{
    const float Width = 25;
    const float Height = 14;
    const float BoardThickness = .35f;

    static readonly Appearance[] riders = [.. Characters.All.Take(9)];

    protected override void Build()
    {
        var camera = Add<Camera>(new(0, Height / 2 + 4.2f, -75), "Camera");
        camera.IsMain = true;
        camera.Transform.LocalAngles = new(3.4f, 0, 0);
        camera.FieldOfView = 12.2f;
        camera.FocusRange = new(1, 300);
        Add<LightingZone>().ShadowBounds = new(new(-15, -1, -5), new(15, 16, 5));
        this.AddBackdropPart("Wall", Model.Create(mesh =>
        {
            mesh.Paint = Palette.Milk.Mix(Palette.Sky, .35f).Shine(.1f);
            mesh.AddBox(new(60, 40, .5f), .1f, 1);
        }), new(0, Height / 2, 4));

        int rows = (toys.Length + columns - 1) / columns;
        float cell = Width / columns;
        float storey = Height / rows;
        for (int i = 0; i < toys.Length; i++)
        {
            float x = (i % columns - (columns - 1) / 2f) * cell;
            float y = Height - (i / columns + 1) * storey;
            Show(toys[i](), new(x, y, 0), new(cell * .92f, storey - BoardThickness - .75f));
        }
        for (int row = 0; row < rows; row++)
            Add(new Toy
            {
                Name = "Shelf",
                Role = RenderRole.Backdrop,
                Model = Model.Create(mesh =>
                {
                    mesh.Paint = Palette.Straw.Mix(Palette.Cocoa, .25f).Shine(.4f);
                    using (mesh.At(0, -BoardThickness / 2, .5f)) mesh.AddBox(new(Width + 2, BoardThickness, 6), .1f);
                }),
            }, new(0, row * storey, 0));
    }

    void Show(Toy toy, Vector3 position, Vector2 room)
    {
        var box = BoundsOf(toy).Transformed(Matrix4x4.CreateFromQuaternion(Angle.Euler(0, yaw, 0)));
        var size = box.Max - box.Min;
        float scale = MathF.Min(MathF.Min(room.X / size.X, room.Y / size.Y), 1.6f);
        // Roots may sink into the shelf; what hangs or floats is lifted onto it.
        float lift = box.Min.Y < -1.2f ? -box.Min.Y : 0;
        var sceneObject = Add(toy, position + new Vector3(-box.Centre.X, lift, -MathF.Max(box.Min.Z, -2 / scale)) * scale, yaw, scale);
        if (sceneObject.Get<Animator>() is { } machine
            && toy.Controller?.Bools.Contains("IsWorking") == true) machine.SetBool("IsWorking", true);
        int rider = toy.Name.Length;
        foreach (var mark in sceneObject.GetAllBelow<SocketMarker>())
            if (mark.Kind is SocketKind.Seat or SocketKind.Stand)
            {
                var guest = Add(Toy.Person(riders[rider++ % riders.Length]), parent: mark.Transform);
                guest.Require<Animator>().SetBool("IsSitting", mark.Kind == SocketKind.Seat);
            }
        this.AddCaption(toy.Name, position + new Vector3(0, -.16f, -2.6f), .022f);
    }

    // With its pieces, and with room for those who sit or stand on it.
    internal static Bounds BoundsOf(Toy toy)
    {
        var box = toy.Puppet?.RestBounds ?? toy.Model![DetailLevel.Middle].Bounds;
        foreach (var piece in toy.Pieces)
        {
            var other = BoundsOf(piece.Toy);
            box = new(Vector3.Min(box.Min, other.Min + piece.Position), Vector3.Max(box.Max, other.Max + piece.Position));
        }
        foreach (var spot in toy.Sockets)
            if (spot.Kind is SocketKind.Seat or SocketKind.Stand)
            {
                float head = spot.Position.Y + (spot.Kind == SocketKind.Seat ? 2.6f : 3.2f);
                for (var joint = spot.ParentJoint; joint is { } on && on != Joint.Root; joint = toy.Puppet!.Find(on).Parent)
                    head += toy.Puppet!.Find(on).Pivot.Y;
                box = box with { Max = box.Max with { Y = MathF.Max(box.Max.Y, head) } };
            }
        return box;
    }
}
