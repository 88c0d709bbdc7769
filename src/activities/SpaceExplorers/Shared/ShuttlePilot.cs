namespace Mobbi.SpaceExplorers;

/// <summary>Sits at the window of the shuttle, and steers.</summary>
public sealed class ShuttlePilot : Component
{
    const string IsDriving = "isDriving";
    const string WaveTrigger = "Wave";

    Animator anim = null!;
    AbstractCharacterHead head = null!;

    /// <summary>A dog has none that makes faces.</summary>
    AbstractHumanFace? face;

    public void Greet()
    {
        if (Camera.Main is { } camera) head.SetTemporaryObjectOfInterest(camera.Transform, 2, overrideCurrent: true);
        anim.SetTrigger(WaveTrigger);
        Run(Utils.ResetTrigger(anim, Animator.Hash(WaveTrigger), .2f));
    }

    /// <param name="expression">One of <see cref="HumanExpression"/>.</param>
    public void SetExpression(Vector3 expression, float duration) => face?.PushExpression(expression, duration, overwriteAllPrevious: true);

    protected override void OnCreated()
    {
        anim = this.Require<Animator>();
        head = this.Require<AbstractCharacterHead>();
        face = this.Get<AbstractHumanFace>();
    }

    protected override void OnEnabled() => anim.SetBool(IsDriving, true);
}
