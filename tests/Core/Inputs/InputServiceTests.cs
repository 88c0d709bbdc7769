using Quillmark.Inputs.Services;

namespace Toybox.Core.Tests;

public sealed class InputServiceTests
{
    public InputServiceTests() => World.Start();

    [Fact]
    public void New_service_ignores_fingers_that_are_already_down()
    {
        Pointers.Press(1, new(100));
        World.Step();
        var service = new InputService();
        World.Step();
        service.Update();
        Assert.Empty(service.ActiveTouches);

        Pointers.Release(1);
        World.Simulate(.1f);
        service.Update();
        Pointers.Press(1, new(200));
        World.Step();
        service.Update();
        Assert.Equal(new Vector2(200), Assert.Single(service.ActiveTouches).currentPosition);
        Assert.Throws<KeyNotFoundException>(() => service.GetTouch(2));
    }
}
