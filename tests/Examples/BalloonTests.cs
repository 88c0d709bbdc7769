using Mobbi.Props;
using Mobbi.Tottle;

namespace Toybox.Examples.Tests;

public sealed class BalloonTests
{
    [Fact]
    public void Two_balloons_lift_a_figure_for_some_seconds_and_are_replaced()
    {
        Examples.Register();
        var play = PlaySession.Open("Examples/Balloons").Wait(1);
        var figure = Scenes.FindAll<MobbiTottle>()[1];
        figure.Object.Name = "Amara";
        foreach (var balloon in Scenes.FindAll<Balloon>().Take(2))
        {
            balloon.Object.Name = "Next";
            play.Drag("Next", onto: "Amara", holdSeconds: .3f).Wait(.2f);
            balloon.Object.Name = "Balloon";
        }
        Assert.Equal(2, figure.NumPropsHeld);
        play.Wait(4);
        Assert.True(figure.Transform.Position.Y > 2);
        play.WaitUntil(() => figure.Transform.Position.Y == 0, timeout: 60).Wait(20);
        Assert.Equal(4, Scenes.FindAll<Balloon>().Count);
    }
}
