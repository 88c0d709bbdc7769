namespace Mobbi.UnderTheSea.Tests;

public sealed class CreatureTests
{
    readonly PlaySession play = SeaTestScene.Open("Creature");

    [Fact]
    public void Loose_bricks_are_kept_during_a_visit_to_the_neighbouring_scene()
    {
        foreach (string button in (string[])["Fin button", "Eye button", "Tail button"]) play.Tap(button).Wait(1);
        play.Wait(5);
        var bricks = BrickBuilding.Instance.LooseBricks.ToArray();
        Assert.Equal(3, bricks.Length);

        SubSceneSession.Current!.GoToNeighbour(direction: 1);
        play.Wait(4);
        Assert.NotEqual(bricks[0].Object.Scene, Scenes.ShownIsolatedScene);
        SubSceneSession.Current.GoToNeighbour(direction: -1);
        play.Wait(4);

        Assert.Equal(bricks, BrickBuilding.Instance.LooseBricks);
        Assert.All(bricks, static brick => Assert.True(brick.IsAlive));
    }

    [Fact]
    public void A_diver_who_is_tapped_while_he_swims_back_into_the_picture_still_arrives()
    {
        var diver = play.Find<MaleDiver>("Diver");
        play.Touch(diver.Transform.Position.Add(x: -.6f)).MoveTo(new Vector2(.999f, .5f) * Screen.Size, seconds: .5f)
            .Wait(.5f).Lift().Wait(.2f);

        diver.OnPointerDown(new());
        diver.OnPointerUp(new());

        Assert.True(SeaTestScene.GetPixel(diver.Transform.Position).X > Screen.Width);
        play.WaitUntil(() => SeaTestScene.GetPixel(diver.Transform.Position).X < .9f * Screen.Width);
    }

    [Fact]
    public void A_diver_who_is_tapped_repeatedly_keeps_his_height()
    {
        var diver = play.Find<MaleDiver>("Diver");
        float height = diver.Transform.Position.Y;
        for (int i = 0; i < 20; i++) play.Tap(diver.Transform.Position).Wait(1);
        Assert.Equal(height, diver.Transform.Position.Y, tolerance: .2f);
    }
}
