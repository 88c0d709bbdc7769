namespace Mobbi.TrainSetGo;

/// <summary>For a place that is a sub-scene of its own, away from the line. Unless it says how, it invites nobody.</summary>
public abstract class AbstractSceneController<T> : Mobbi.AbstractSceneController<T> where T : AbstractSceneController<T>
{
    public override void HandleTimeOut() { }
}
