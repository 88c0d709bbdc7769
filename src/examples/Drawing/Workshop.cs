using SkiaSharp;

namespace Toybox.Examples;

/// <summary>
/// All that is no moulded toy: pictures in the world, a hose, a trail, waves written by code, a pit, a television, a second view.
/// </summary>
sealed class Workshop : Scene
{
    protected override void Build()
    {
        var eye = Add<Camera>(new(0, 8, -24), "Camera");
        (eye.IsMain, eye.Transform.LocalAngles) = (true, new(6, 0, 0));
        eye.Overlay = new PaintMaterial(Covers.Wipe);
        eye.With<Opening>();
        Add<Stage>();
        this.Pave(6, -2, 3, static (_, _, share) => Backdrops.Grass(share));
        this.RaiseHills();
        Add(Toy.Animal("sheep"), new(7.4f, 0, 2.6f), 200);

        var second = Add<Camera>(new(16, 5, -8), "Second view");
        (second.Depth, second.Part, second.Sky) = (1, new(.74f, .66f, .24f, .3f), new PaintMaterial());
        second.Transform.LookAt(new(0, 1.5f, 3));
        second.Sky.Values.Set(SkyValues.TopColour, (Tint)Palette.Plum);
        second.Sky.Values.Set(SkyValues.BottomColour, (Tint)Palette.Blossom);
        second.Sky.Values.Set(SkyValues.EndTop, .75f);
        second.Sky.Values.Set(SkyValues.StartBottom, 1f);

        Television(new(-6.5f, 0, 4.5f));
        Tank(new(2.2f, 0, 5.2f));
        Pit(new(-1.6f, 0, -1.2f));
        Hose();
        Cards();
        var ball = Add("Ball", new(8, 1, -1)).With<ModelRenderer>();
        (ball.Model, ball.Colour) = (Model.Of(b => b.Ball(default, .5f)), Palette.Poppy);
        ball.With<Hopper>();
        ball.With<TrailRenderer>(trail => (trail.Colour, trail.Width, trail.Lifetime) = (((Tint)Palette.Honey).Faded(.8f), .8f, .8f));
    }

    // What it shows is drawn by a camera of its own, which looks at the sheep.
    void Television(Vector3 at)
    {
        Stand("Television", Model.Of(b =>
        {
            b.Paint = Palette.Ocean;
            b.Block(new(5, 3.8f, 1.4f), .35f);
            b.Paint = Palette.Honey;
            foreach (float lean in stackalloc[] { -28f, 28 })
                using (b.At(new Vector3(0, 3.7f, 0), roll: lean))
                {
                    b.Tube(.07f, 6, default, new(0, 1.3f, 0));
                    b.Ball(new(0, 1.35f, 0), .17f, 3);
                }
        }), at);
        var film = new RenderTexture(400, 280);
        var lens = Add<Camera>(new(7.4f, 2.2f, -4.6f), "Second camera");
        (lens.Target, lens.Field, lens.Near) = (film, 30, .5f);
        lens.Transform.LocalAngles = new(8, 0, 0);
        var screen = Add("Film", at + new Vector3(0, 1.95f, -.74f)).With<SpriteRenderer>();
        (screen.Picture, screen.Size) = (film.Picture, new(4.1f, 2.87f));
    }

    void Tank(Vector3 at)
    {
        var waves = Add("Waves", at).With<MeshRenderer>();
        waves.Picture = Picture.Draw(8, 128, canvas =>
        {
            using var paint = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, 128),
                [new(0xFFFFFFFF), new(0xFFBFEBFA), new(0xE074C9F0), new(0xE01F64C4)], [0, .05f, .08f, 1], SKShaderTileMode.Clamp) };
            canvas.DrawRect(0, 0, 8, 128, paint);
        });
        waves.With<Swell>();
    }

    // Grass lies over it: only the hole lets one see down.
    void Pit(Vector3 at)
    {
        var hole = Add("Hole", at + new Vector3(0, .02f, 0)).With<ModelRenderer>();
        (hole.Model, hole.Masking, hole.Role) = (Model.Of(b => b.Turn(36, .01f, new(1.7f, 0), new(0, 0))), Masking.Hole, Role.Backdrop);
        var shaft = Add("Shaft", at).With<ModelRenderer>();
        (shaft.Model, shaft.Masking, shaft.Role) = (Model.Of(b =>
        {
            b.Paint = Palette.Cocoa.Shine(.2f);
            b.Turn(36, .01f, new(0, -.9f), new(1.7f, -.9f));
            b.Turn(36, .01f, new(1.72f, .02f), new(1.72f, -.9f));
            b.Paint = Palette.Honey;
            using (b.At(.1f, -.9f, .3f)) b.Brick(2, 1, Grid.Plate);
        }), Masking.Inside, Role.Backdrop);
    }

    void Hose()
    {
        var hose = Add<LineRenderer>(name: "Hose");
        (hose.Width, hose.IsRound, hose.Colour) = (.3f, true, Palette.Leaf);
        hose.SetPoints([.. Enumerable.Range(0, 60).Select(i => i / 59f).Select(t =>
            new Vector3(-10.5f + 7 * t, .25f + 1.2f * MathF.Sin(t * MathF.PI) * MathF.Sin(t * 9) * MathF.Sin(t * 9),
                -2.5f + MathF.Sin(t * 11)))]);
    }

    void Cards()
    {
        Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Sky];
        for (int i = 0; i < 3; i++)
        {
            var colour = colours[i];
            var card = Add("Card", new(2.4f + i * .8f, 1 + i * .25f, -2.2f), new(0, 0, 8 - i * 10)).With<SpriteRenderer>();
            (card.Picture, card.Size, card.SortingOrder, card.FlipX) = (Picture.Draw(128, 160, canvas =>
            {
                using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
                canvas.DrawRoundRect(2, 2, 124, 156, 22, 22, paint);
                paint.Color = new(colour.Red, colour.Green, colour.Blue);
                canvas.DrawRoundRect(12, 12, 104, 136, 14, 14, paint);
                paint.Color = SKColors.White;
                canvas.DrawCircle(50, 70, 24, paint);
            }), new(1.6f, 2), -i, i == 1);
        }
    }

    void Stand(string name, Model model, Vector3 at) => Add(new Toy { Name = name, Model = model }, at);
}
