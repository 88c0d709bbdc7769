using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class TottleBrickReturnTests : TottleBrickFixture
{
    [Fact]
    public void Figure_gets_down_and_runs_home_when_its_brick_is_vacuumed()
    {
        KiroBrick lowBrick = AddToBuilding("Brick", ThirdColumn, FirstRow);
        KiroBrick highBrick = AddToBuilding("High", ThirdColumn, SecondRow);

        AttachFigure(kid, highBrick);
        yard.Building.Reset();

        AssertKidRunsHome();
        Assert.DoesNotContain(GetPlaceOn(lowBrick), kid.attachPoints);
    }

    [Fact]
    public void Figure_gets_down_and_runs_home_when_its_brick_is_taken_from_the_building()
    {
        AddToBuilding("Brick", ThirdColumn, FirstRow);
        KiroBrick highBrick = AddToBuilding("High", ThirdColumn, SecondRow);

        AttachFigure(kid, highBrick);
        yard.Building.ReleaseBrick(highBrick);

        AssertKidRunsHome();
    }

    [Fact]
    public void Figure_lands_when_it_is_reset_during_a_drag()
    {
        Play.Touch("Kid").MoveTo(PixelAt(-5, 1), seconds: .3f);
        kid.Require<TottleBrick>().ResetKid();
        Play.Wait(3);
        Assert.Equal(FloorY, kid.Transform.Position.Y);
        Assert.True(kid.IsIdle);
        Assert.False(kid.IsTouchable);
    }

    void AssertKidRunsHome()
    {
        Play.Wait(.05f);
        Assert.False(kid.IsAttached);

        Play.WaitUntil(() => IsAtHome(kid, -5), timeout: 15);
    }
}
