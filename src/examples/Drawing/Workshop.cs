using SkiaSharp;

namespace Toybox.Examples;

/// <summary>
/// Example scene for the renderers that draw no models: sprites, lines, trails and dynamic meshes. Also shows masks and additional cameras.
/// </summary>
sealed class Workshop : SubScene
{
    /// <summary>Size of the texture of the waves, in pixels.</summary>
    const int GradientWidth = 8, GradientHeight = 128;

    protected override void Build()
    {
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()));
        Add(Toy.Animal("sheep"), new(7.4f, 0, 2.6f), yaw: 200).AddTapResponse(sound: "vo_sheep");
        AddTelevision(new(-6.5f, 0, 4.5f));
        AddSecondView();
        AddWaves(new(2.2f, 0, 5.2f));
        AddPit(new(-1.6f, .04f, -1.2f));
        AddHose();
        AddCards(new(2.4f, 1, -2.2f));
        AddBall(new(8, .5f, -1.5f));
    }

    // Adds a television that shows the image of a second camera, which looks at the sheep.
    void AddTelevision(Vector3 position)
    {
        var televisionCamera = Add<Camera>(new(7.4f, 2.2f, -4.6f), name: "Second camera");
        televisionCamera.Transform.LocalEulerAngles = new(8, 0, 0);
        televisionCamera.RenderTarget = new(width: 400, height: 280);
        televisionCamera.FieldOfView = 30;
        televisionCamera.NearPlane = .5f;
        var box = Model.Create(mesh => mesh.AddStandingBox(new(5, 3.8f, 1.4f), edgeRadius: .35f));
        Add(new Toy { Name = "Television", Model = box, Colour = Palette.Ocean }, position);
        var screen = Add("Film", position + new Vector3(0, 1.95f, -.74f)).Add<SpriteRenderer>();
        screen.Texture = televisionCamera.RenderTarget.Texture;
        screen.Size = new(4.1f, 2.87f);
    }

    // Adds a second camera that renders to a small viewport in a corner of the screen, with its own sky.
    void AddSecondView()
    {
        var secondCamera = Add<Camera>(new(16, 5, -8), name: "Second view");
        secondCamera.Transform.LookAt(new(0, 1.5f, 3));
        secondCamera.Depth = 1;
        secondCamera.Viewport = new(.74f, .66f, .24f, .3f);
        secondCamera.Sky = new ShaderMaterial();
        secondCamera.Sky.Properties.Set(SkyProperties.TopColour, (RgbaColour)Palette.Plum);
        secondCamera.Sky.Properties.Set(SkyProperties.BottomColour, (RgbaColour)Palette.Blossom);
        secondCamera.Sky.Properties.Set(SkyProperties.EndTop, .75f);
        secondCamera.Sky.Properties.Set(SkyProperties.StartBottom, 1f);
    }

    void AddWaves(Vector3 position)
    {
        var water = Add("Waves", position);
        water.Add<MeshRenderer>().Texture = Texture.FromDrawing(GradientWidth, GradientHeight, DrawWaterGradient);
        water.Add<Waves>();
    }

    static void DrawWaterGradient(SKCanvas canvas)
    {
        using var shades = SKShader.CreateLinearGradient(new(0, 0), new(0, GradientHeight),
            [new(0xFFFFFFFF), new(0xFFBFEBFA), new(0xE074C9F0), new(0xE01F64C4)], [0, .05f, .08f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shades };
        canvas.DrawRect(0, 0, GradientWidth, GradientHeight, paint);
    }

    // Adds a pit below the grass, which a mask makes visible only through the hole.
    void AddPit(Vector3 position)
    {
        AddPart("Hole", MaskMode.Hole, mesh => mesh.AddRevolved(segments: 36, edgeRadius: .01f, new(1.7f, 0), new(0, 0)));
        AddPart("Shaft", MaskMode.Inside, mesh =>
        {
            mesh.Paint = Palette.Cocoa.WithGloss(.2f);
            mesh.AddRevolved(segments: 36, edgeRadius: .01f, new(0, -.9f), new(1.7f, -.9f));
            mesh.AddRevolved(segments: 36, edgeRadius: .01f, new(1.72f, 0), new(1.72f, -.9f));
            mesh.Paint = Palette.Honey;
            using (mesh.PushTransform(.1f, -.9f, .3f)) mesh.AddBrick(width: 2, depth: 1, Grid.PlateHeight);
        });

        void AddPart(string name, MaskMode masking, Action<MeshBuilder> shape)
        {
            var renderer = Add(name, position).Add<ModelRenderer>();
            renderer.Model = Model.Create(shape);
            renderer.MaskMode = masking;
            renderer.Role = RenderRole.Backdrop;
        }
    }

    void AddHose()
    {
        var hose = Add<LineRenderer>(name: "Hose");
        hose.Width = .3f;
        hose.IsTube = true;
        hose.Colour = Palette.Leaf;
        hose.SetPoints([.. Enumerable.Range(0, 60).Select(static i => GetHosePoint(i / 59f))]);

        static Vector3 GetHosePoint(float progress)
        {
            float coil = MathF.Sin(9 * progress);
            float x = 7 * progress - 10.5f;
            float y = .25f + 1.2f * MathF.Sin(progress * MathF.PI) * coil * coil;
            float z = MathF.Sin(11 * progress) - 2.5f;
            return new(x, y, z);
        }
    }

    // Adds three overlapping cards that show sorting orders. The first card is on top.
    void AddCards(Vector3 position)
    {
        foreach (var (i, colour) in ((Colour[])[Palette.Poppy, Palette.Honey, Palette.Sky]).Index())
        {
            var card = Add("Card", position + i * new Vector3(.8f, .25f, 0), new(0, 0, 8 - 10 * i)).Add<SpriteRenderer>();
            card.Size = new(1.6f, 2);
            card.SortingOrder = -i;
            card.Texture = Texture.FromDrawing(width: 128, height: 160, canvas =>
            {
                using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
                canvas.DrawRoundRect(2, 2, 124, 156, 22, 22, paint);
                paint.Color = new(colour.Red, colour.Green, colour.Blue);
                canvas.DrawRoundRect(12, 12, 104, 136, 14, 14, paint);
            });
        }
    }

    // Adds a ball that hops back and forth and draws a trail.
    void AddBall(Vector3 position)
    {
        var ball = Add(Toy.BeachBall(radius: .5f), position - 2 * Vector3.UnitX).Transform;
        ball.MoveTo(1.5f, x: position.X + 2).WithEase(Ease.InOutSine).Repeat(Tweener.Infinite, LoopMode.PingPong);
        ball.MoveTo(.75f, y: position.Y + 2.4f).WithEase(Ease.OutQuad).Repeat(Tweener.Infinite, LoopMode.PingPong);
        var trail = ball.Add<TrailRenderer>();
        trail.Colour = ((RgbaColour)Palette.Honey).WithAlpha(.8f);
        trail.Lifetime = .8f;
        trail.Width = .8f;
    }
}
