/*
 * Puts figures and props of the playground together and checks which state each figure enters. The
 * constructor opens a new scene for each test. Figure and Does look the figure up on each call, so
 * they answer for the present moment. Where a change has no fixed time, RunUntil waits for it with
 * a limit.
 */
using Mobbi.Props;
using Mobbi.Tottle;

namespace Toybox.Examples.Tests;

public sealed class PlaygroundTests
{
    readonly Play play;

    public PlaygroundTests()
    {
        Examples.Register();
        play = Play.Open("Examples/Playground").Run(.2f);
    }

    MobbiTottle Figure(string name) => play.Find<MobbiTottle>(name);

    /// <summary>
    /// The class name of the current state, such as EatingState. A figure without a state makes it
    /// throw.
    /// </summary>
    string Does(string name) => Figure(name).CurrentState!.GetType().Name;

    [Fact]
    public void Whoever_is_put_on_a_swing_swings_until_taken_off()
    {
        var swings = play.Find("Swings");
        play.Drag("Leo", swings.Find("Seat")!.Transform.Position, holdFor: .3f).Run(.5f);
        Assert.True(Figure("Leo").IsSitting && swings.Get<Animator>()!.GetBool("IsWorking"));
        // Both are dragged away before the swings are expected to stand still.
        play.Drag("Noor", new Vector3(-1, 1, -1)).Drag("Leo", new Vector3(2, 1, -1)).Run(.5f);
        Assert.False(Figure("Leo").IsAttached || swings.Get<Animator>()!.GetBool("IsWorking"));
    }

    [Fact]
    public void From_the_top_of_the_slide_it_goes_down()
    {
        play.Drag("Amara", play.Find("Slide").Find("Stand")!.Transform.Position, holdFor: .3f).Run(.1f);
        Assert.Equal("SlideAlongPathState", Does("Amara"));
        play.Run(1.8f);
        Assert.Equal(("CelebratingState", 0), (Does("Amara"), Figure("Amara").Transform.Position.Y));
    }

    [Fact]
    public void Apples_are_eaten_and_there_are_always_more()
    {
        var apple = play.Find("Apple");
        // Kept to tell a whole apple from a bitten one.
        var whole = apple.Get<ModelRenderer>()!.Model;
        play.Drag("Apple", onto: "Leo", holdFor: .2f);
        for (int bite = 1; bite <= 3; bite++)
        {
            // Reads as (model is the whole one) == (bite == 1): whole before the first bite,
            // another model before the second and third.
            Assert.True(apple.IsAlive && apple.Get<ModelRenderer>()!.Model == whole == (bite == 1));
            play.Tap("Leo");
            Assert.Equal("EatingState", Does("Leo"));
            play.RunUntil(() => Figure("Leo").IsIdle, atMost: 3).Run(.1f);
        }
        Assert.False(apple.IsAlive);
        play.Run(4);
        // Two apples again, so a new one has come for the one eaten.
        Assert.Equal(2, Scenes.FindAll<Food>().Count(food => food.Name == "Apple"));
    }

    [Fact]
    public void Two_balloons_lift_it_for_a_while()
    {
        foreach (var balloon in Scenes.FindAll<Balloon>().Take(2))
        {
            // Objects are dragged by name and the balloons share theirs, so the one meant gets a
            // name of its own for the drag.
            balloon.Object.Name = "Next";
            play.Drag("Next", onto: "Amara", holdFor: .3f).Run(.2f);
            balloon.Object.Name = "Balloon";
        }
        Assert.Equal(("FloatWithBalloonState", 2), (Does("Amara"), Figure("Amara").NumPropsHeld));
        play.Run(4);
        Assert.True(Figure("Amara").Transform.Position.Y > 2);
        play.RunUntil(() => Figure("Amara").Transform.Position.Y == 0, atMost: 60);
    }

    [Fact]
    public void A_guitar_makes_music_until_the_song_is_over()
    {
        play.Drag("Guitar", onto: "Leo", holdFor: .2f);
        Assert.Equal("PlayingGuitarState", Does("Leo"));
        Assert.True(Sound.IsPlaying("guitar_strum"));
        play.RunUntil(() => !Figure("Leo").IsHoldingProp, atMost: 20);
    }
}
