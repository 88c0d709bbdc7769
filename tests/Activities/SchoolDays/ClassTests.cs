using Mobbi.Props;

namespace Mobbi.SchoolDays.Tests;

public sealed class ClassTests
{
    [Fact]
    public void The_cupboard_shuts_before_whatever_waits_in_it()
    {
        SchoolDaysSet.Register();
        var play = Play.Open(PlaySet.WayTo("SchoolDays/Class")).Run(3);
        var game = SceneController_CLAS.Instance.counting;
        var waiting = game.Waiting!;
        foreach (var kind in game.countingObjects)
        {
            waiting.Detach();
            waiting.Object.Destroy();
            waiting = kind.Object.Copy(isActive: true).The<BaseProp>();
            waiting.Object.Name = "Waiting";
            waiting.AttachToPoint(game.templateOriginalPoint);
            play.Run(.1f);
            Assert.Contains("means \"Leaf\"", Assert.Throws<PlayFault>(() => play.SpotOn("Waiting")).Message);
        }
    }
}
