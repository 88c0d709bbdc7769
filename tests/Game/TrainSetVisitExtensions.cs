using Mobbi;
using Mobbi.TrainSetGo;

namespace Toybox.Game.Tests;

/// <summary>Extension methods that open and leave the toy train activity.</summary>
static class TrainSetVisitExtensions
{
    public static void EnterTrainSet(this TestApp app)
    {
        app.PressInList(MobbiIAPProductID.TrainSetGo);
        app.Play.WaitUntil(() => Scenes.Active.Name == TrainSetGoSet.SceneName).Wait(3);
    }

    public static void LeaveTrainSet(this TestApp app)
    {
        app.WaitFor(TrainSetGoSet.SceneName);
        app.Play.Wait(5).Tap("Home");
        app.WaitFor(FrontEnd.MenuScene);
        app.Play.Wait(3);
    }
}
