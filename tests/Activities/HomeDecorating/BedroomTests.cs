using Mobbi.Tottle.States;

namespace Mobbi.HomeDecorating.Tests;

public sealed class BedroomTests
{
    readonly PlaySession play;

    public BedroomTests()
    {
        HomeDecoratingSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("HomeDecorating/Bedroom")).Wait(2);
    }

    static HomeDecoratingColorWallSystem Wall => HomeDecoratingBedroomSceneController.Instance.colorWall;

    [Fact]
    public void A_flashing_brick_returns_to_its_own_colour_even_if_its_neighbour_is_tapped()
    {
        var brick = Flash(0);

        Assert.True(Wall.brickGrid[1].SetColor());
        play.Wait(1.5f);

        Assert.Equal(brick.colors[0], brick.colorMaterial.Color);
    }

    [Fact]
    public void A_flashing_brick_that_is_tapped_gets_the_next_colour()
    {
        var brick = Flash(0);

        Assert.True(brick.SetColor());
        play.Wait(1.5f);

        Assert.Equal(brick.colors[1], brick.colorMaterial.Color);
    }

    [Fact]
    public void A_brick_cannot_be_painted_again_while_its_colour_changes()
    {
        var brick = Flash(0);

        Assert.True(brick.SetColor());

        Assert.False(brick.SetColor());
    }

    [Fact]
    public void The_girl_stops_at_the_steps_of_the_slide_when_the_finger_drags_her_there()
    {
        var girl = HomeDecoratingBedroomSceneController.Instance.wrennaBedroomTottle;
        play.Drag(girl.Name, to: girl.Slide.bottomAttachpoint.Transform.Position).Wait(1);
        Assert.True(girl.Slide.bottomAttachpoint.IsOccupiedBy(girl));
    }

    [Fact]
    public void The_girl_sits_on_the_cushion_when_the_finger_drags_her_there()
    {
        var girl = HomeDecoratingBedroomSceneController.Instance.wrennaBedroomTottle;
        play.Drag(girl.Name, onto: "Cushion").Wait(1);
        Assert.True(girl.IsSitting);
    }

    [Fact]
    public void Taps_with_a_slipping_finger_do_not_pull_the_girl_off_her_slide()
    {
        var girl = HomeDecoratingBedroomSceneController.Instance.wrennaBedroomTottle;
        play.Drag(girl.Name, to: girl.Slide.bottomAttachpoint.Transform.Position.Add(y: .5f)).Wait(1);

        play.WaitUntil(() =>
        {
            var position = play.GetTouchPoint(girl.Name);
            play.Touch(position).MoveTo(position + new Vector2(14, 0), seconds: .08f).Lift().Wait(.1f);
            return girl.CurrentState is SlideAlongPathState;
        }, timeout: 1);
    }

    /// <summary>Makes a brick of the wall flash to prompt the player, and returns the brick during the flash.</summary>
    HomeDecoratingColorBrick Flash(int index)
    {
        var brick = Wall.brickGrid[index];
        brick.InviteToPlayColorWall();
        play.Wait(.1f);
        Assert.NotEqual(brick.colors[0], brick.colorMaterial.Color);
        return brick;
    }

    [Fact]
    public void No_brick_of_the_wall_is_ever_pure_white() =>
        Assert.DoesNotContain(Wall.brickGrid, static brick => brick.colors.Contains(RgbaColour.White));
}
