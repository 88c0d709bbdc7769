namespace Mobbi.TrainSetGo;

/// <summary>Greets the train as it comes by: people wave, animals hop.</summary>
public sealed class Onlooker : Component
{
    // Far enough to be seen at it from the fastest train.
    const float Near = 13;

    bool isTrainNear;

    protected override void OnUpdate()
    {
        bool wasNear = isTrainNear;
        isTrainNear = TrainController_TSG.Instance.OrNone() is { } train
            && MathF.Abs(train.Transform.Position.X - Transform.Position.X) < Near;
        if (!isTrainNear || wasNear) return;
        var animator = this.The<Animator>();
        if (animator.Has("Wave")) animator.SetTrigger("Wave");
        else animator.Play(AnimalClips.Hop);
    }
}
