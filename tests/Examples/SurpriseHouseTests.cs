/*
 * Plays the house with its shutters, flower pots and dressing cabin, in a scene opened for each
 * test.
 */
using Toybox.Examples;

namespace Toybox.Examples.Tests;

public sealed class SurpriseHouseTests
{
    readonly Play play;

    public SurpriseHouseTests()
    {
        Examples.Register();
        play = Play.Open("Examples/Touch");
    }

    SurpriseGame Game => play.Find<SurpriseGame>(nameof(SurpriseGame));

    [Fact]
    public void Three_stars_are_found_behind_shutters_and_all_celebrate()
    {
        int dances = 0;
        Game.prize!.OnCelebrationEvent += () => dances++;
        for (int i = 1; i <= 3; i++)
        {
            var place = play.Find($"Star {i}").Transform.Parent!;
            // The star's parent is its place, which leads to the shutter that has to be opened
            // before the star is tapped.
            play.Tap(Game.places.Find(known => known.Place == place).Shutter.Name).Run(1.3f);
            play.Tap($"Star {i}").Run(5);
            // The count stays 0 for stars 1 and 2, so a celebration that comes too early fails
            // too.
            Assert.Equal(i == 3 ? 1 : 0, dances);
        }
        play.RunUntil(() => !Game.prize.IsCelebrating).Run(4);
        Assert.All(Game.stars, star => Assert.True(star.Object.IsActive));
    }

    [Fact]
    public void A_pot_goes_into_hands_and_from_there_to_a_stump()
    {
        var pot = play.Find<FlowerPot>("Red pot");
        play.Drag("Red pot", onto: "Amara").Run(.5f);
        Assert.Same(play.Find<Gardener>("Amara").ItemHoldParent, pot.Transform.Parent);
        play.Drag("Red pot", onto: "Stump 1", holdFor: .2f).Run(.5f);
        // Goes from the pot's hole to the peg in it and up to the stump.
        Assert.Equal("Stump 1", pot.SnapHole!.AttachedPeg!.Transform.Parent!.Name);
        play.Drag("Red pot", onto: "Lower left shutter").Run(1);
        Assert.Equal(0, pot.Transform.Position.Y);
    }

    [Fact]
    public void Who_enters_the_cabin_comes_out_as_somebody_else()
    {
        play.Tap("Leo").Run(12);
        // Two objects take turns: one becomes inactive, the other active.
        Assert.False(play.Find("Leo").IsActive);
        Assert.True(play.Find("Leo the pirate").IsActive);
        Assert.False(play.Find<DressingCabin>("Dressing cabin").IsOpen);
    }
}
