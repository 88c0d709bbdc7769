using SlotType = Mobbi.RecycleAndGo.MNSceneController.SlotType;

namespace Mobbi.RecycleAndGo.Tests;

public sealed class DeviceInfoTests
{
    readonly PlaySession play;
    readonly MNSceneController works;

    public DeviceInfoTests()
    {
        RecycleAndGoSet.Register();
        play = PlaySession.Open(PlaySet.GetEntryScene("RecycleAndGo/Machine")).Wait(7);
        works = MNSceneController.Instance;
    }

    bool IsReady => works.CurrentKid is { CurrentSceneState: MNTottle.SceneState.OnScene };

    [Fact]
    public void Each_combination_of_colours_gives_exactly_one_gift_and_no_two_give_the_same()
    {
        var colours = Enum.GetValues<SlotType>();
        var gifts = new HashSet<MNRecicledGift>();
        foreach (var a in colours)
            foreach (var b in colours.Where(b => b >= a))
                foreach (var c in colours.Where(c => c >= b))
                    if (a != SlotType.Empty) gifts.Add(Assert.Single(works.recicledGifts, gift => gift.IsMadeOf([c, a, b])));
        Assert.Equal(19, gifts.Count);
    }

    [Fact]
    public void A_figure_in_the_place_of_the_idle_button_can_be_tapped()
    {
        var button = new Vector2(684, 205);
        play.Press(button);
        Assert.NotEqual("Mechanic", Pointers.Fingers.Single().Pressed?.Name);
        play.Release(0);
        works.zuby.Transform.Position = works.zuby.Transform.Position with { X = .35f };
        play.Press(button);
        Assert.Equal("Mechanic", Pointers.Fingers.Single().Pressed?.Name);
    }

    [Fact]
    public void New_bricks_are_delivered_when_all_have_been_used_up()
    {
        var first = works.Bricks.ToList();
        while (first.Exists(static brick => brick.IsAlive()))
        {
            play.WaitUntil(() => IsReady);
            foreach (var brick in first.Where(static brick => brick.IsAlive()).Take(3))
                brick.ThrowTo(works.attachpointController.FirstAttPointAvailable!);
            play.Wait(1);
            works.buttonPanelUI.recycleButton.Click();
            play.WaitUntil(() => works.CurrentGift is not null).WaitUntil(() => IsReady, atMost: 40);
        }
        play.WaitUntil(() => works.Bricks.Count(static brick => brick.IsLoose) == 9);
    }

    [Fact]
    public void Pressing_the_button_while_the_only_brick_is_in_the_air_does_no_harm()
    {
        play.WaitUntil(() => IsReady);
        works.Bricks.First(static brick => brick.IsLoose).ThrowTo(works.attachpointController.attachpoints[0]);
        works.buttonPanelUI.recycleButton.IsInteractable = true;
        works.buttonPanelUI.recycleButton.Click();
        play.Wait(1);
        Assert.True(IsReady);
        Assert.True(works.buttonPanelUI.recycleButton.IsInteractable);
    }

    [Fact]
    public void The_worker_throws_his_brick_even_while_he_greets_a_visitor()
    {
        play.WaitUntil(() => IsReady && !works.zuby.IsBusy);
        works.zuby.stackHoldPoint.Attach(works.Bricks.First(static brick => brick.IsLoose));
        works.zuby.Do(static _ => Greeting());
        play.Wait(.5f).Tap(works.zuby.Name).Wait(3);
        Assert.Single(works.attachpointController.GetBricksAttached());

        static IEnumerator<Wait> Greeting()
        {
            yield return Wait.Seconds(20);
        }
    }

    [Fact]
    public void A_worker_whose_brick_is_taken_away_while_he_throws_it_is_free_again()
    {
        play.WaitUntil(() => IsReady && !works.zuby.IsBusy);
        var brick = works.Bricks.First(static brick => brick.IsLoose);
        works.zuby.stackHoldPoint.Attach(brick);
        play.Tap(works.zuby.Name);

        int pointerId = play.Press(Camera.Main!.ToScreen(brick.Transform.Position.Add(y: .3f)).AsVector2());
        play.Move(pointerId, new Vector2(.3f, 1.2f) * Screen.Size, seconds: .2f).Wait(4).Release(pointerId);

        Assert.False(works.zuby.IsBusy);
    }
}
