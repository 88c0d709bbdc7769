namespace Toybox;

/// <summary>Callback in a tween sequence. It is called whenever playback passes its time, forwards or backwards.</summary>
sealed class TweenCallback(object owner, Action call) : Tweener(owner, seconds: 0)
{
    internal override void Rewind() => CurrentStage = Stage.Waiting;

    internal override void ApplyProgress(float progress) => Raise(call);
}
