namespace Mobbi.SpaceExplorers;

/// <summary>Pilot at the shuttle's window.</summary>
public sealed class ShuttlePilot : Component
{
    const string IsDriving = "isDriving";
    const string WaveTrigger = "Wave";

    Animator anim = null!;
    AbstractCharacterHead head = null!;

    /// <summary>Face of a human pilot. Null for the pug.</summary>
    AbstractHumanFace? face;

    protected override void OnCreated()
    {
        anim = this.Require<Animator>();
        head = this.Require<AbstractCharacterHead>();
        face = this.Get<AbstractHumanFace>();
    }

    protected override void OnEnabled() => anim.SetBool(IsDriving, true);

    public void Greet()
    {
        if (Camera.Main is { } camera) head.SetTemporaryObjectOfInterest(camera.Transform, timeOut: 2, overrideCurrent: true);
        anim.SetTrigger(WaveTrigger);
        RunCoroutine(Utils.ResetTrigger(anim, Animator.Hash(WaveTrigger), delay: .2f));
    }

    /// <summary>Shows a facial expression on the pilot. Does nothing for the pug.</summary>
    /// <param name="expression">Facial expression from <see cref="HumanExpression"/>.</param>
    /// <param name="duration">Duration of the expression, in seconds.</param>
    public void SetExpression(Vector3 expression, float duration) => face?.PushExpression(expression, duration, overwriteAllPrevious: true);
}
