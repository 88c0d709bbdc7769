using SkiaSharp;

namespace Toybox.Engine.Tests;

public sealed class RendererQualityTests
{
    [Fact]
    public void All_kinds_of_renderers_work_in_every_quality()
    {
        using var graphics = new OffscreenGraphics();
        var log = new LogRecorder();
        AddCamera();
        AddBalls();
        AddGhost();
        new SceneObject(name: "Card").Add<SpriteRenderer>(static card => card.Size = new(2)).MaskMode = MaskMode.Outside;
        new SceneObject(name: "Line").Add<LineRenderer>().SetPoints([default, new(1, 1, 0), new(2, 0, 0)]);
        ParticleEffect.Bubbles.Instantiate();
        ParticleEffect.Smoke.Instantiate();
        ParticleEffect.Fountain.Instantiate();

        foreach (var quality in Quality.All)
        {
            World.Simulate(.2f);
            graphics.Renderer.Render(quality);
            graphics.AssertHasNoError();
        }

        Assert.Empty(log.Lines);
    }

    static void AddCamera()
    {
        var camera = new SceneObject(name: "Eye").Add<Camera>();
        camera.Transform.Position = new(0, 0, -10);
        camera.Overlay = new(OverlayShaders.Wipe);
        camera.Sky = new();
    }

    static void AddBalls()
    {
        var decal = Texture.FromDrawing(width: 8, height: 8, static canvas => canvas.Clear(SKColors.Red));
        AddBall().Transform.LocalScale = new(-1, 1, 1);
        AddBall().Properties.Set(Surface.DirtAmount, .5f);
        AddBall().Properties.Set(Surface.Decal, decal);
        AddBall().Role = RenderRole.Water;
        AddBall().Opacity = .5f;
        AddBall().MaskMode = MaskMode.Hole;
        AddBall().MaskMode = MaskMode.Inside;
    }

    static ModelRenderer AddBall() => new SceneObject(name: "Ball").Add<ModelRenderer>(static ball => ball.Model = CreateSphere());

    static void AddGhost()
    {
        var model = new RiggedModel();
        model.AddPart(Joint.Root, CreateSphere());
        var ghost = new SceneObject(name: "Ghost").Add<RiggedModelRenderer>(ghost => ghost.CreateJoints(model));
        ghost.Properties.Set(Surface.Alpha, .5f);
    }

    static Model CreateSphere() => Model.Create(mesh => mesh.AddSphere(default, radius: 1));
}
