using SkiaSharp;

namespace Toybox.Examples;

/// <summary>Example scene for sprites, lines, trails, dynamic meshes, masks and multiple cameras.</summary>
sealed class Workshop : SubScene
{
    static readonly Vector3 sheepPosition = new(7.4f, 0, 2.6f);

    protected override void Build()
    {
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()));
        Add(Toy.Animal("sheep"), sheepPosition, yaw: 200).AddTapResponse(sound: "vo_sheep");
        AddTelevision(new(-6.5f, 0, 4.5f), AddSheepCamera().RenderTarget!.Texture);
        AddInsetCamera();
        AddWaves(new(2.2f, 0, 5.2f));
        Add(new MaskedPit(), new(-1.6f, .04f, -1.2f));
        AddHose();
        AddCards(new(2.4f, 1, -2.2f));
        AddBall(new(8, .5f, -1.5f));
    }

    // Adds a camera that renders a sheep to a texture.
    Camera AddSheepCamera()
    {
        var camera = Add<Camera>(sheepPosition + new Vector3(0, 2.2f, -7.2f), name: "Second camera");
        camera.Transform.LocalEulerAngles = new(8, 0, 0);
        camera.RenderTarget = new(width: 400, height: 280);
        camera.FieldOfView = 30;
        camera.NearPlane = .5f;
        return camera;
    }

    void AddTelevision(Vector3 position, Texture film)
    {
        var box = Model.Create(mesh => mesh.AddStandingBox(new(5, 3.8f, 1.4f), edgeRadius: .35f));
        Add(new Toy { Name = "Television", Model = box, Colour = Palette.Ocean }, position);
        var screen = Add("Film", position + new Vector3(0, 1.95f, -.74f)).Add<SpriteRenderer>();
        screen.Texture = film;
        screen.Size = new(4.1f, 2.87f);
    }

    // Adds a second camera that renders a picture-in-picture view with its own sky in a corner of the screen.
    void AddInsetCamera()
    {
        var camera = Add<Camera>(new(16, 5, -8), name: "Second view");
        camera.Transform.LookAt(new(0, 1.5f, 3));
        camera.Depth = 1;
        camera.Viewport = new(.74f, .66f, .24f, .3f);
        camera.Sky = new ShaderMaterial();
        camera.Sky.Properties.Set(SkyProperties.TopColour, (RgbaColour)Palette.Plum);
        camera.Sky.Properties.Set(SkyProperties.BottomColour, (RgbaColour)Palette.Blossom);
        camera.Sky.Properties.Set(SkyProperties.EndTop, .75f);
        camera.Sky.Properties.Set(SkyProperties.StartBottom, 1f);
    }

    void AddWaves(Vector3 position)
    {
        var water = Add("Waves", position);
        water.Add<MeshRenderer>().Texture = Waves.CreateTexture();
        water.Add<Waves>();
    }

    void AddHose()
    {
        const int PointCount = 60;
        var hose = Add<LineRenderer>(name: "Hose");
        hose.Width = .3f;
        hose.IsTube = true;
        hose.Colour = Palette.Leaf;
        hose.SetPoints([.. Enumerable.Range(0, PointCount).Select(static i => GetHosePoint(i / (PointCount - 1f)))]);
    }

    // Returns a point on the garden hose, which lies in loops on the grass.
    static Vector3 GetHosePoint(float progress)
    {
        float coil = MathF.Sin(9 * progress);
        float x = 7 * progress - 10.5f;
        float y = .25f + 1.2f * MathF.Sin(progress * MathF.PI) * coil * coil;
        float z = MathF.Sin(11 * progress) - 2.5f;
        return new(x, y, z);
    }

    // Adds three overlapping cards as an example of sorting orders. The first card is on top.
    void AddCards(Vector3 position)
    {
        Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Sky];
        foreach (var (i, colour) in colours.Index())
        {
            var card = Add("Card", position + i * new Vector3(.8f, .25f, 0), new(0, 0, 8 - 10 * i)).Add<SpriteRenderer>();
            card.Size = new(1.6f, 2);
            card.SortingOrder = -i;
            card.Texture = CreateCardTexture(colour);
        }
    }

    /// <summary>Creates the texture of a playing card with a white border.</summary>
    static Texture CreateCardTexture(Colour colour)
    {
        const int Width = 128, Height = 160;
        return Texture.FromDrawing(Width, Height, canvas =>
        {
            DrawPlate(canvas, SKColors.White, margin: 2, cornerRadius: 22);
            DrawPlate(canvas, new(colour.Red, colour.Green, colour.Blue), margin: 12, cornerRadius: 14);
        });

        static void DrawPlate(SKCanvas canvas, SKColor colour, float margin, float cornerRadius)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = colour };
            canvas.DrawRoundRect(margin, margin, Width - 2 * margin, Height - 2 * margin, cornerRadius, cornerRadius, paint);
        }
    }

    // Adds a ball that hops back and forth and draws a trail.
    void AddBall(Vector3 position)
    {
        const float HalfDistance = 2;
        var ball = Add(Toy.BeachBall(radius: .5f), position - HalfDistance * Vector3.UnitX).Transform;
        ball.MoveTo(1.5f, x: position.X + HalfDistance).WithEase(Ease.InOutSine).Repeat(Tweener.Infinite, LoopMode.PingPong);
        ball.MoveTo(.75f, y: position.Y + 2.4f).WithEase(Ease.OutQuad).Repeat(Tweener.Infinite, LoopMode.PingPong);
        var trail = ball.Add<TrailRenderer>();
        trail.Colour = ((RgbaColour)Palette.Honey).WithAlpha(.8f);
        trail.Lifetime = .8f;
        trail.Width = .8f;
    }
}
