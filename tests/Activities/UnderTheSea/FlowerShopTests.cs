namespace Mobbi.UnderTheSea.Tests;

/// <summary>
/// Tests for the flower shop's pattern game. Each test begins with the second row, in which the last three flowers are missing.
/// </summary>
public sealed class FlowerShopTests
{
    // Index of the first empty flower pot.
    const int MatchingPot = 3;

    // Index of the neighbouring pot, to which the tests drag a flower of the wrong colour.
    const int OtherPot = 4;

    readonly PlaySession play = SeaTestScene.Open("FlowerShop");

    public FlowerShopTests()
    {
        WaitForRow();
        play.Tap(MiddleOf(Game.OptionFlowers[0])).WaitUntil(static () => Game.SlottedFlowers.Count == 3, timeout: 40);
    }

    static BossyFishActivityController Game => BossyFishActivityController.Instance;

    static BossyFish Fish => BossyFish.Instance;

    [Fact]
    public void Taking_a_flower_early_does_not_keep_the_fish_from_laying_out_the_others()
    {
        play.WaitUntil(static () => Fish.IsPlacingFlowers && Game.OptionFlowers is [{ Interactable: true }, _, ..]);
        Assert.Contains(Game.OptionFlowers, static flower => !flower.Interactable);

        DragFlower(Game.OptionFlowers[0], new(0, -1.5f, 1)).Lift();

        play.WaitUntil(static () => Game.OptionFlowers.TrueForAll(static flower => flower.Interactable), timeout: 10);
    }

    [Fact]
    public void Two_fingers_that_finish_a_row_bring_one_celebration_and_one_new_row()
    {
        const int OptionsInNextRow = 7;
        WaitForRow();
        DragFlowerToPot(3).Lift();
        var heldFinger = DragFlowerToPot(5);
        DragFlowerToPot(4).Lift().Wait(.1f);
        Assert.True(Game.IsCelebrating);

        heldFinger.Lift();
        play.WaitUntil(static () => !Game.IsCelebrating && !Fish.IsPlacingFlowers, timeout: 40).Wait(8);

        // Six flowers to choose from would mean that the game has skipped a row.
        Assert.Equal(OptionsInNextRow, Game.OptionFlowers.Count);
        Assert.False(Fish.IsPlacingFlowers);
    }

    [Fact]
    public void A_flower_that_is_tapped_in_a_wrong_pot_jumps_into_the_right_one()
    {
        WaitForRow();
        var (flower, finger) = DragFlowerToWrongPot();

        finger.Lift().Tap(MiddleOf(flower)).Wait(1);

        Assert.Equal(flower, Game.Slots[MatchingPot].AttachedFlower);
        Assert.Null(Game.Slots[OtherPot].AttachedFlower);
    }

    [Fact]
    public void A_flower_that_the_fish_knocks_out_during_a_tap_still_gets_into_its_pot()
    {
        WaitForRow();
        var (flower, finger) = DragFlowerToWrongPot();
        finger.Lift().WaitUntil(static () => Fish.animator.IsInState("Knock"));

        finger = play.Touch(MiddleOf(flower));
        finger.WaitUntil(() => flower.Slot is null).Lift().Wait(4);

        var pot = Game.Slots[MatchingPot];
        Assert.Equal(pot, flower.Slot);
        Assert.Equal(pot.Transform.Position, flower.Transform.Position);
    }

    [Fact]
    public void Taps_with_a_slipping_finger_do_not_lift_a_wrong_flower_into_a_pot()
    {
        WaitForRow();
        int neededColour = Game.GetActiveSlot()!.ColorIndex;
        var flower = Game.OptionFlowers.Find(flower => flower.ColorIndex != neededColour)!;

        for (int tap = 0; tap < 3; tap++)
        {
            var position = MiddleOf(flower);
            play.Touch(position).MoveTo(position + new Vector2(14, 0), seconds: .08f).Lift().Wait(.2f);
        }

        Assert.Null(flower.Slot);
    }

    [Fact]
    public void The_next_pot_keeps_glowing()
    {
        WaitForRow();

        Game.UpdateActiveSlotHighlight();
        Game.UpdateActiveSlotHighlight();
        play.Wait(.5f);

        Assert.True(Game.GetActiveSlot()!.slotCapRenderer.IsEnabled);
    }

    [Fact]
    public void A_planted_flower_spins_at_every_tap()
    {
        WaitForRow();
        var planted = Game.SlottedFlowers[0];
        for (int tap = 0; tap < 2; tap++)
        {
            play.Tap(MiddleOf(planted)).Wait(.1f);
            Assert.True(planted.bubbleParticles.Rate > 0);

            play.Wait(1.5f);
            Assert.Equal(0, planted.bubbleParticles.Rate);
            // Asserts that the flower has turned back to the camera.
            Assert.InRange(planted.Transform.Forward.Z, .95f, 1);
        }
    }

    [Fact]
    public void A_little_fish_that_is_dragged_down_stays_above_the_sand()
    {
        var school = Scenes.FindFirst<BackgroundFishCameo>()!;
        Transform? fish = null;
        play.WaitUntil(() => (fish = school.fishCameo.FirstOrDefault(IsWithinReach)) is not null, timeout: 90);

        play.Touch(fish!.Position).MoveTo(new Vector2(640, 100)).Wait(.5f);

        Assert.True(school.IsDragging);
        Assert.True(fish.Position.Y > BossyFishActivityController.FloorLevel);

        static bool IsWithinReach(Transform fish) => fish.Object.IsActive && MathF.Abs(fish.Position.X) < 1;
    }

    static Vector2 MiddleOf(Flower flower) => SeaTestScene.GetPixel(flower.Transform.Position + flower.Transform.Up * .4f);

    void WaitForRow() =>
        play.WaitUntil(static () => !Fish.IsPlacingFlowers && Game.OptionFlowers is [_, ..] all
            && all.TrueForAll(static flower => flower.Interactable));

    /// <summary>
    /// Drags a flower with the colour of the first empty pot to the pot next to it. Returns the flower and the finger, which still holds
    /// the flower.
    /// </summary>
    (Flower Flower, TestFinger Finger) DragFlowerToWrongPot()
    {
        var finger = DragFlowerToPot(OtherPot, colour: Game.Slots[MatchingPot].ColorIndex);
        return (Game.Slots[OtherPot].AttachedFlower!, finger);
    }

    /// <summary>Drags a loose flower to a pot, and returns the finger, which still holds it.</summary>
    /// <param name="colour">Colour of the flower, or null for the colour that matches the pot.</param>
    TestFinger DragFlowerToPot(int pot, int? colour = null)
    {
        var slot = Game.Slots[pot];
        int wantedColour = colour ?? slot.ColorIndex;
        var flower = Game.OptionFlowers.Find(flower => flower.Slot is null && flower.ColorIndex == wantedColour)!;
        var finger = DragFlower(flower, slot.Transform.Position);
        Assert.NotNull(slot.AttachedFlower);
        return finger;
    }

    /// <summary>Drags a flower to a position, and returns the finger, which still holds it.</summary>
    TestFinger DragFlower(Flower flower, Vector3 destination) => play.Touch(MiddleOf(flower)).MoveTo(destination);
}
