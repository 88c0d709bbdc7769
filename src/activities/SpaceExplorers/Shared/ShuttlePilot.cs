namespace Mobbi.SpaceExplorers;

/// <summary>Component for a pilot who sits at the window of the shuttle.</summary>
public sealed class ShuttlePilot : Component
{
    const string IsDriving = "isDriving";
    const string WaveTrigger = "Wave";

    Animator anim = null!;
    AbstractCharacterHead head = null!;

    /// <summary>Component for the face of a human pilot. Null for the pug.</summary>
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

    /// <summary>Makes the pilot show a facial expression for a number of seconds. Has no effect if the pilot is the pug.</summary>
    /// <param name="expression">One of <see cref="HumanExpression"/>.</param>
    public void SetExpression(Vector3 expression, float duration) => face?.PushExpression(expression, duration, overwriteAllPrevious: true);
}
