using Mobbi;
using Mobbi.UI;
using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Framework.Tests;

public sealed class CloudMenuTests : CloudDispenserFixture
{
    (float Alpha, bool IsTouchable) VacuumButton =>
        (MathF.Round(vacuum.clearBricksImage.Alpha, 1), vacuum.clearBricksImage.ReceivesTouches);

    [Fact]
    public void Slots_are_disabled_while_the_building_is_full()
    {
        site.Building.maxBricks = 1;
        Play.Tap(redSlotPixel).Wait(.5f);
        Assert.False(colourSlot.IsUIEnabled);
        Assert.Equal(.55f, colourSlot.Image!.Alpha, .005f);

        Play.Tap(redSlotPixel).Touch(redSlotPixel, 2, redSlotPixel - new Vector2(0, 90));
        Assert.Single(site.Building.LooseBricks);
    }

    [Fact]
    public void Slots_are_enabled_again_when_the_building_has_room()
    {
        site.Building.maxBricks = 1;
        Play.Tap(redSlotPixel).Wait(.5f);

        site.Building.maxBricks = 5;
        Play.Wait(.5f).Tap(redSlotPixel);

        Assert.Equal(1, colourSlot.Image!.Alpha, .005f);
        Assert.Equal(2, site.Building.LooseBricks.Count);
    }

    [Fact]
    public void Cloud_moves_out_of_view_when_the_player_leaves()
    {
        var group = cloud.cloudDispenserGroup;
        Assert.Equal(0, group.AnchoredPosition.Length(), 1e-3f);

        cloud.HandleTransitionAway();
        Assert.Equal("cancel", sceneState.TakeEvents());
        Assert.True(Sound.IsPlaying("sfx_rem_brick_dispenser_click"));

        Play.Wait(.6f);
        Assert.InRange(group.AnchoredPosition.Y, 340, 379);

        Play.Wait(.1f);
        Assert.Equal(380, group.AnchoredPosition.Y, 1e-3f);
    }

    [Fact]
    public void Cloud_dips_below_the_middle_on_its_way()
    {
        const float TargetY = 100;
        const float DipHeight = 135;
        float halfwayTime = 1 - MathF.Sqrt(.5f);

        cloud.HandleTransition(Vector2.Zero, new(0, TargetY), duration: 1);
        Play.Wait(halfwayTime);

        Assert.Equal(TargetY / 2 - DipHeight, cloud.cloudDispenserGroup.AnchoredPosition.Y, 2f);
    }

    [Fact]
    public void Slots_wobble_with_a_sound_when_the_player_is_idle()
    {
        cloud.HandleTimeout();
        Assert.True(Sound.IsPlaying("sfx_rem_mobbi_prompt_01"));

        Play.Wait(.1f);
        Assert.NotEqual(0, colourSlot.Transform.LocalEulerAngles.Z);
    }

    [Fact]
    public void Vacuum_button_is_transparent_while_there_is_nothing_to_clear_away()
    {
        Assert.Equal((0, false), VacuumButton);

        Play.Wait(7);
        Assert.Equal((.4f, false), VacuumButton);
    }

    [Fact]
    public void Vacuum_button_clears_loose_pieces_away()
    {
        Play.Wait(7).Tap(redSlotPixel).Wait(2);
        Assert.Equal((1, true), VacuumButton);

        Play.Tap("Vacuum").Wait(1);
        Assert.Equal("", site.LooseNames);
    }

    [Fact]
    public void Vacuum_button_is_enabled_for_a_single_piece_even_if_figures_belong_to_the_scene()
    {
        site.Building.AddTottle(site.AddFigure("Leo", -4).Require<BuildComponentTottle>());

        Play.Wait(7).Tap(redSlotPixel).Wait(2);

        Assert.Equal((1, true), VacuumButton);
    }

    [Fact]
    public void Vacuum_button_disappears_in_an_inactive_scene()
    {
        Play.Wait(7).Tap(redSlotPixel).Wait(2);

        sceneState.IsActiveScene = false;
        Play.Wait(.5f);

        Assert.Equal((0, false), VacuumButton);
    }
}
