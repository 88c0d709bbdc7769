using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

public sealed class BlueprintPromptTests : BlueprintFixture
{
    // Time after which an idle player has been prompted once, in seconds.
    const float PromptSeconds = 9;

    [Fact]
    public void Idle_player_is_shown_the_next_position_and_a_brick_for_it()
    {
        yard.Explode();
        yard.Wait(5.5f);
        Assert.Equal("prompt", yard.TakeEvents());
        Assert.True(yard.Highlighter.IsActive);
        Assert.Equal(Model.BrickPositions[0].Transform.Position, yard.Highlighter.Transform.Position);

        // The first prompt after a drag does not show the highlighter.
        yard.DragAndRelease("Red 1", SecondColumn, FirstRow);
        Assert.False(yard.Highlighter.IsActive);

        yard.Wait(PromptSeconds);
        Assert.False(yard.Highlighter.IsActive);

        yard.Wait(8);
        Assert.True(yard.Highlighter.IsActive);
        Assert.Equal(Model.BrickPositions[1].Transform.Position, yard.Highlighter.Transform.Position);
        Assert.Equal("prompt, prompt", yard.TakeEvents());
    }

    [Fact]
    public void Taps_on_a_locked_brick_do_not_delay_the_next_prompt()
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", SecondColumn, FirstRow);

        for (int i = 0; i < 4; i++) yard.Wait(2).Play.Tap("Red 1");
        yard.Wait(.5f);

        Assert.Equal("prompt", yard.TakeEvents());
    }

    [Fact]
    public void There_are_no_prompts_during_a_drag()
    {
        yard.Explode();

        yard.Play.Touch("Yellow 1");
        yard.Wait(PromptSeconds);

        Assert.Equal("", yard.TakeEvents());
    }

    [Fact]
    public void Prompts_continue_after_the_app_has_lost_the_focus_during_a_drag()
    {
        yard.Explode();
        yard.BrickYard.DragAndHold(Brick("Yellow 1"), 2, 0);

        World.SetFocus(false);
        World.SetFocus(true);
        yard.Wait(PromptSeconds);

        Assert.Contains("prompt", yard.events);
    }

    [Fact]
    public void Prompts_continue_after_a_brick_has_slipped_away_from_the_finger()
    {
        yard.Explode();
        var finger = yard.Play.Touch("Yellow 2");
        Brick("Yellow 2").LetFall();
        yard.events.Clear();

        finger.Lift();
        yard.Wait(PromptSeconds);

        Assert.Contains("prompt", yard.events);
    }

    [Fact]
    public void Idle_player_is_shown_the_misplaced_brick_if_no_loose_one_fits()
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", SecondColumn, FirstRow);
        yard.DragAndRelease("Red 2", SecondColumn, SecondRow);

        AssertNextEvents("prompt");
    }

    [Fact]
    public void Idle_player_is_shown_the_brick_that_covers_the_misplaced_one()
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", SecondColumn, FirstRow);
        yard.DragAndRelease("Red 2", SecondColumn, SecondRow);
        yard.DragAndRelease("Yellow 1", SecondColumn, ThirdRow);

        AssertNextEvents("prompt");
    }

    [Fact]
    public void Idle_player_is_shown_a_loose_brick_and_the_one_that_occupies_its_position()
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", SecondColumn, FirstRow);
        yard.DragAndRelease("Yellow 1", ThirdColumn, FirstRow);

        AssertNextEvents("prompt, prompt");
    }

    void AssertNextEvents(string expected)
    {
        yard.events.Clear();
        yard.Wait(PromptSeconds);
        Assert.Equal(expected, yard.TakeEvents());
    }
}
