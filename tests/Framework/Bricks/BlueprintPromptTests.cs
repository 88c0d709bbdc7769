using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

public sealed class BlueprintPromptTests : BlueprintFixture
{
    // Time until an idle player has received one prompt, in seconds. Shorter for the first prompt, because the explosion counts as idle
    // time.
    const float PromptSeconds = 9;
    const float FirstPromptSeconds = 5.5f;

    // Minimum height of a hop, and minimum sideways movement of the top of a wobbling brick, in units.
    const float MinHopHeight = .3f;
    const float MinWobble = .1f;

    [Fact]
    public void First_prompt_highlights_the_next_position()
    {
        yard.Explode();

        yard.Wait(FirstPromptSeconds);

        Assert.Equal("prompt", yard.TakeEvents());
        AssertHighlighted(Model.BrickPositions[0]);
    }

    [Fact]
    public void Drag_hides_the_highlighter_until_the_second_prompt()
    {
        yard.Explode();
        yard.Wait(FirstPromptSeconds);
        Assert.Equal("prompt", yard.TakeEvents());

        yard.DragAndRelease("Red 1", SecondColumn, FirstRow);
        Assert.False(yard.Highlighter.IsActive);

        yard.Wait(PromptSeconds);
        Assert.Equal("prompt", yard.TakeEvents());
        Assert.False(yard.Highlighter.IsActive);

        yard.Wait(PromptSeconds - 1);
        Assert.Equal("prompt", yard.TakeEvents());
        AssertHighlighted(Model.BrickPositions[1]);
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

        // The dropped brick returns to the front with a bang.
        Assert.Equal("bang, prompt", yard.TakeEvents());
    }

    [Fact]
    public void Prompts_continue_after_a_brick_has_slipped_away_from_the_finger()
    {
        yard.Explode();
        var finger = yard.Play.Touch("Yellow 2");
        Brick("Yellow 2").LetFall();
        yard.TakeEvents();

        finger.Lift();
        yard.Wait(PromptSeconds);

        Assert.Equal("prompt", yard.TakeEvents());
    }

    [Fact]
    public void Loose_brick_that_fits_the_next_position_hops()
    {
        yard.Explode();

        AssertNextHints("Red 1 hops");
    }

    [Fact]
    public void Misplaced_brick_wobbles_if_no_loose_one_fits()
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", SecondColumn, FirstRow);
        yard.DragAndRelease("Red 2", SecondColumn, SecondRow);

        AssertNextHints("Red 2 wobbles");
    }

    [Fact]
    public void Brick_that_covers_the_misplaced_one_wobbles()
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", SecondColumn, FirstRow);
        yard.DragAndRelease("Red 2", SecondColumn, SecondRow);
        yard.DragAndRelease("Yellow 1", SecondColumn, ThirdRow);

        AssertNextHints("Yellow 1 wobbles");
    }

    [Fact]
    public void Fitting_brick_hops_and_the_one_that_occupies_its_position_wobbles()
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", SecondColumn, FirstRow);
        yard.DragAndRelease("Yellow 1", ThirdColumn, FirstRow);

        AssertNextHints("Red 2 hops", "Yellow 1 wobbles");
    }

    void AssertHighlighted(PositionMarker marker)
    {
        Assert.True(yard.Highlighter.IsActive);
        Assert.Equal(marker.Transform.Position, yard.Highlighter.Transform.Position);
    }

    /// <summary>
    /// Waits for the next prompt, and asserts that it moves the expected bricks and plays the prompt sound once for each.
    /// </summary>
    void AssertNextHints(params string[] expected)
    {
        yard.TakeEvents();
        Assert.Equal(expected, RecordHints(PromptSeconds));
        Assert.Equal(string.Join(", ", expected.Select(static _ => "prompt")), yard.TakeEvents());
    }

    List<string> RecordHints(float seconds)
    {
        Vector3[] restingTops = [.. Model.buildComponenets.Select(GetTop)];
        var hints = new List<string>();
        for (float elapsed = 0; elapsed < seconds; elapsed += Time.FrameSeconds)
        {
            yard.Wait(Time.FrameSeconds);
            foreach (var (brick, restingTop) in Model.buildComponenets.Zip(restingTops))
            {
                var movement = GetTop(brick) - restingTop;
                if (movement.Y > MinHopHeight) hints.Add($"{brick.Name} hops");
                if (MathF.Abs(movement.X) > MinWobble) hints.Add($"{brick.Name} wobbles");
            }
        }
        return [.. hints.Distinct().Order()];
    }

    static Vector3 GetTop(KiroBrick brick) => brick.Transform.Position + brick.Transform.Up;
}
