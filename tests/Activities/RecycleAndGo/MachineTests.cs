using SlotType = Mobbi.RecycleAndGo.MNSceneController.SlotType;

namespace Mobbi.RecycleAndGo.Tests;

public sealed class MachineTests
{
    readonly PlaySession play;
    readonly MNSceneController controller;

    public MachineTests()
    {
        RecycleAndGoSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("RecycleAndGo/Machine")).Wait(7);
        controller = MNSceneController.Instance;
    }

    MNTottle Worker => controller.zuby;

    UiButton Button => controller.buttonPanelUI.recycleButton;

    bool IsChildWaiting => controller.CurrentKid is { CurrentSceneState: MNTottle.SceneState.OnScene };

    [Fact]
    public void Each_combination_of_colours_gives_exactly_one_gift_and_no_two_give_the_same()
    {
        var slotTypes = Enum.GetValues<SlotType>();
        // Lists the combinations in ascending order. SlotType.Empty is the highest value, so only the last slots can be empty.
        var combinations = (from first in slotTypes
                            where first != SlotType.Empty
                            from second in slotTypes
                            where second >= first
                            from third in slotTypes
                            where third >= second
                            select new[] { third, first, second }).ToList();

        var gifts = combinations.Select(slots => Assert.Single(controller.recicledGifts, gift => gift.IsMadeOf([.. slots]))).ToHashSet();

        Assert.Equal(combinations.Count, gifts.Count);
    }

    [Fact]
    public void A_figure_in_the_place_of_the_idle_button_can_be_tapped()
    {
        const float BehindButtonX = .35f;
        var buttonPosition = Button.Transform.Position;
        var finger = play.Touch(buttonPosition);
        Assert.NotEqual("Mechanic", Pointers.Fingers.Single().Pressed?.Name);
        finger.Lift();

        Worker.Transform.Position = Worker.Transform.Position with { X = BehindButtonX };
        play.Touch(buttonPosition);
        Assert.Equal("Mechanic", Pointers.Fingers.Single().Pressed?.Name);
    }

    [Fact]
    public void New_bricks_are_delivered_when_all_have_been_used_up()
    {
        var firstBricks = controller.Bricks.ToList();
        while (firstBricks.Exists(static brick => brick.IsAlive()))
            Recycle(firstBricks.Where(static brick => brick.IsAlive()).Take(3));

        play.WaitUntil(() => controller.Bricks.Count(static brick => brick.IsLoose) == 9);
    }

    [Fact]
    public void A_brick_of_which_a_narrower_window_only_shows_a_corner_leaves_the_scene()
    {
        Screen.Resize(1680, 720);
        var bricks = controller.Bricks.Where(static brick => brick.IsLoose).Take(2).ToList();
        bricks[0].Transform.Position = bricks[0].Transform.Position with { X = -5.9f };

        Screen.Resize(1280, 720);
        play.Wait(1);

        Assert.Equal([false, true], bricks.Select(static brick => brick.IsAlive()));
    }

    [Fact]
    public void All_bricks_stay_when_the_window_becomes_as_narrow_as_a_tablet()
    {
        Screen.Resize(960, 720);
        play.Wait(1);

        Assert.Equal(9, controller.Bricks.Count(static brick => brick.IsLoose));
    }

    [Fact]
    public void Pressing_the_button_while_the_only_brick_is_in_the_air_does_no_harm()
    {
        play.WaitUntil(() => IsChildWaiting);
        FindLooseBrick().ThrowTo(controller.attachpointController.attachpoints[0]);
        Button.IsInteractable = true;

        Button.Click();
        play.Wait(1);

        Assert.True(IsChildWaiting);
        Assert.True(Button.IsInteractable);
    }

    [Fact]
    public void The_worker_throws_his_brick_even_while_he_greets_a_visitor()
    {
        play.WaitUntil(() => IsChildWaiting && !Worker.IsBusy);
        Worker.stackHoldPoint.Attach(FindLooseBrick());
        Worker.StartTask(static _ => Greeting());

        play.Wait(.5f).Tap(Worker.Name).Wait(3);

        Assert.Single(controller.attachpointController.GetBricksAttached());

        static IEnumerator<Wait> Greeting()
        {
            yield return Wait.Seconds(20);
        }
    }

    [Fact]
    public void A_worker_whose_brick_is_taken_away_while_he_throws_it_is_free_again()
    {
        play.WaitUntil(() => IsChildWaiting && !Worker.IsBusy);
        var brick = FindLooseBrick();
        Worker.stackHoldPoint.Attach(brick);
        play.Tap(Worker.Name);

        play.Touch(brick.Transform.Position.Add(y: .3f))
            .MoveTo(new Vector2(.3f, 1.2f) * Screen.Size, seconds: .2f).Wait(4).Lift();

        Assert.False(Worker.IsBusy);
    }

    MNBrick FindLooseBrick() => controller.Bricks.First(static brick => brick.IsLoose);

    /// <summary>Recycles bricks into a gift, and waits until the next kid has arrived.</summary>
    void Recycle(IEnumerable<MNBrick> bricks)
    {
        play.WaitUntil(() => IsChildWaiting);
        foreach (var brick in bricks) brick.ThrowTo(controller.attachpointController.FirstAttPointAvailable!);
        play.Wait(1);
        Button.Click();
        play.WaitUntil(() => controller.CurrentGift is not null).WaitUntil(() => IsChildWaiting, timeout: 40);
    }
}
