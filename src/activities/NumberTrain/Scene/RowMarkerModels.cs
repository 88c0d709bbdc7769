namespace Mobbi.NumberTrain;

/// <summary>Models of the numbers station.</summary>
static class RowMarkerModels
{
    /// <summary>Model of an arrow that points at a peg, with a ring around the peg.</summary>
    public static readonly Model Marker = Model.Create(static mesh =>
    {
        mesh.Paint = Paint.Tinted.Unlit();
        using (mesh.PushTransform(0, .34f, -.1f))
            mesh.AddExtruded(mesh.RoundedOutline(.05f, new(0, 0), new(.3f, .3f), new(.13f, .3f), new(.13f, .62f), new(-.13f, .62f),
                new(-.13f, .3f),
                new(-.3f, .3f)), .16f, .05f);
        using (mesh.PushTransform(0, .16f, 0)) mesh.AddFlatRing(.34f, .05f);
    });

    /// <summary>Model of a large clock on a post, with four numbers.</summary>
    public static Toy Clock { get; } = new()
    {
        Name = "Clock", CollisionShapes = [CollisionShape.Box(new(4.2f, 7.4f, .8f), new(0, 3.7f, 0))],
        Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(new Colour(0x8FC4E6)).AddRevolved(18, .06f, new(0, 0), new(.7f, 0), new(.5f, .4f), new(.2f, .7f),
                new(.17f, 4), new(0, 4));
            using var _ = mesh.PushTransform(0, 5.4f, 0);
            mesh.SetPaint(Palette.Sky).AddExtruded(Outline.Circle(default, 2.1f, mesh.GetStepCount(40, min: 16)), .5f, .14f);
            mesh.SetPaint(Palette.Milk).AddExtruded(Outline.Circle(default, 1.8f, mesh.GetStepCount(36, min: 16)), .62f, .05f);
            mesh.Paint = Palette.Ocean;
            (string Text, Vector2 Position)[] numbers =
                [("12", new(0, 1.2f)), ("3", new(1.3f, 0)), ("6", new(0, -1.25f)), ("9", new(-1.3f, 0))];
            foreach (var (text, position) in numbers)
                for (int i = 0; i < text.Length; i++)
                    using (mesh.PushTransform(position.X + (i - (text.Length - 1) / 2f) * .42f, position.Y - .36f, -.3f))
                    using (mesh.PushScale(z: .4f)) mesh.AddGlyph(text[i], height: .72f, thickness: .11f);
            mesh.SetPaint(Palette.Poppy).AddTube(.07f, 8, new(0, 0, -.36f), new(-.55f, .42f, -.36f));
            mesh.AddTube(.055f, 8, new(0, 0, -.36f), new(.72f, .5f, -.36f));
            mesh.AddSphere(new(0, 0, -.38f), .13f, detail: 4);
        }),
    };
}
