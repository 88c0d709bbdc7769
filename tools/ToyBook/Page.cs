namespace Toybox.ToyBook;

/// <summary>One toy before a plain wall, as large as fits.</summary>
sealed class Page(Toy toy) : Scene
{
    protected override void Build()
    {
        var box = toy.Puppet?.AtRest ?? toy.Model![Level.Middle].Bounds;
        foreach (var piece in toy.Pieces)
            if (piece.Toy.Model is { } model)
                box = new(Vector3.Min(box.Low, model[Level.Middle].Bounds.Low + piece.At),
                    Vector3.Max(box.High, model[Level.Middle].Bounds.High + piece.At));
        bool drives = toy.Puppet is not null && box.High.Z - box.Low.Z > 1.4f * (box.High.X - box.Low.X);
        float yaw = drives ? 118 : toy.IsAlive ? 160 : -12;
        var middle = Vector3.Transform(box.Centre, Angle.Turn(0, yaw, 0));
        Add(toy, new(-middle.X, 0, -middle.Z), yaw);

        var eye = Add<Camera>(name: "Camera");
        (eye.IsMain, eye.Field, eye.Near, eye.Far, eye.Sharp) = (true, 20, .1f, 1000, new(0, 1000));
        float reach = box.Radius / MathF.Sin(float.DegreesToRadians(eye.Field / 2)) * .86f;
        eye.Transform.LocalAngles = new(9, 0, 0);
        eye.Transform.Position = new Vector3(0, box.Centre.Y, 0) - eye.Transform.Forward * reach;
        eye.Background = Palette.Milk;
        var stage = Add<Stage>();
        stage.Shaded = new(new(-box.Radius * 1.3f, -1, -box.Radius * 1.3f), new(box.Radius * 1.3f, box.High.Y + 1, box.Radius * 1.3f));
        stage.Mood = Moods.Day with { SkyTop = Palette.Milk, SkyMiddle = Palette.Milk, SkyLow = Palette.Milk, Haze = Palette.Milk,
            HazeReach = new(900, 999) };
    }
}
