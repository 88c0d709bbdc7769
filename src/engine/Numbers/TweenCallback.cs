namespace Toybox;

/// <summary>Callback at a certain time of a sequence. It is called whenever playback passes that time, forwards or backwards.</summary>
sealed class TweenCallback(object owner, Action call) : Tweener(owner, seconds: 0)
{
    internal override void Rewind() => CurrentStage = Stage.Waiting;

    internal override void ApplyProgress(float progress) => Raise(call);
}
