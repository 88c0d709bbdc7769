namespace Toybox.Engine.Tests;

public sealed class LineAndSpriteBoundsTests
{
    public LineAndSpriteBoundsTests() => World.Start();

    [Fact]
    public void Bounds_follow_the_width_of_a_line()
    {
        var line = new SceneObject(name: "Line").Add<LineRenderer>();
        line.SetPoints([default, Vector3.UnitX]);
        Assert.Equal(.1f, GetSize(line).Y, 1e-4f);

        line.Width = 2;
        Assert.Equal(2, GetSize(line).Y, 1e-4f);

        line.EndWidth = 3;
        Assert.Equal(3, GetSize(line).Y, 1e-4f);
    }

    [Fact]
    public void Bounds_leave_room_for_a_sprite_that_turns_to_the_camera()
    {
        var sprite = new SceneObject(name: "Sprite").Add<SpriteRenderer>();
        sprite.Size = Vector2.One;
        Assert.Equal(0, GetSize(sprite).Z, 1e-4f);

        sprite.FacesCamera = true;
        Assert.True(GetSize(sprite).Z > 1);
    }

    static Vector3 GetSize(Renderer renderer) => renderer.Bounds.Max - renderer.Bounds.Min;
}
