using SkiaSharp;

namespace Toybox.Engine.Tests;

public sealed class UiTouchOrderTests
{
    readonly UiRect screen = UiScreen.Open();

    [Fact]
    public void Toys_in_front_of_the_user_interface_are_touched_first()
    {
        var camera = new SceneObject(name: "Camera").Add<Camera>();
        camera.Transform.Position = new(0, 0, -20);
        screen.Root!.Camera = camera;
        screen.Root.PlaneDistance = 20;
        World.Step();
        var page = screen.AddChild("Page", new(1280, 720)).Add<UiImage>();
        var toy = new SceneObject(name: "Toy");
        toy.Add<BoxCollider>();
        toy.Add<PointerEventRecorder>();

        toy.Transform.Position = new(0, 0, -3);
        Assert.Equal(["Toy", "Page"], FindHitsInCentre());

        toy.Transform.Position = new(0, 0, 3);
        Assert.Equal(["Page", "Toy"], FindHitsInCentre());

        page.ReceivesTouches = false;
        Assert.Equal(["Toy"], FindHitsInCentre());

        static IEnumerable<string> FindHitsInCentre() => Pointers.FindHits(Screen.Size / 2).Select(static hit => hit.Object.Name);
    }

    [Fact]
    public void Sticker_that_shows_through_the_gap_in_another_one_is_touched_there()
    {
        screen.AddChild("Sheet", new(1280, 720)).Add<UiImage>();
        var eye = AddSticker("Eye", size: 100, opaqueRows: 8);
        AddSticker("Hair", size: 400, opaqueRows: 2);

        Assert.Equal("Eye", FindTopmost(y: 0));
        Assert.Equal("Hair", FindTopmost(y: 180));

        eye.Object.IsActive = false;
        Assert.Equal("Hair", FindTopmost(y: 0));

        static string FindTopmost(float y) => Pointers.FindHits(Screen.Size / 2 + new Vector2(0, y))[0].Object.Name;
    }

    // Adds a sticker whose picture has eight rows of pixels. Only the upper ones are opaque.
    UiImage AddSticker(string name, float size, int opaqueRows)
    {
        var sticker = screen.AddChild(name, new(size)).Add<UiImage>();
        sticker.IsLoosePiece = true;
        sticker.Texture = Texture.FromDrawing(width: 8, height: 8, canvas =>
        {
            canvas.ClipRect(SKRect.Create(8, opaqueRows));
            canvas.Clear(SKColors.Red);
        });
        return sticker;
    }
}
