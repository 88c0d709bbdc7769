namespace Mobbi.FeelingGood;

/// <summary>
/// Confirms the giant figure's face once it has matched the signpost for a while. Then the figure celebrates, and the signpost shows
/// another face.
/// </summary>
sealed class FaceConfirmation(CharacterBuilder_FG builder)
{
    const float confirmationDelay = 2;
    const float newFaceDelay = 5.5f;

    Coroutine? confirming;

    public bool IsCelebrating { get; private set; }

    /// <summary>Starts the delay before a matching face is confirmed. Called when the player has found the correct face.</summary>
    public void Start() => builder.Restart(ref confirming, ConfirmCorrectFace());

    /// <summary>Cancels the confirmation of a matching face. Called when the player changes the face again.</summary>
    public void Cancel()
    {
        confirming?.Stop();
        Sound.RaiseEvent("cancel_ticking", builder.Transform);
    }

    IEnumerator<Wait> ConfirmCorrectFace()
    {
        yield return Wait.Seconds(confirmationDelay);
        SceneController_FG.Instance.ResetTimeout();
        if (!builder.HasCorrectFace()) yield break;
        IsCelebrating = true;
        builder.SetChangesEnabled(false);
        Celebrate();
        builder.RunCoroutine(NewFace());
    }

    void Celebrate()
    {
        var head = builder.Head;
        Sound.PlayIfIdle(head.celebrationAudio);
        builder.backgroundController.SetBackground(builder.HeadIndex);
        PlayEffects(head);
        Sound.PlayIfIdle(SFX.fg_sparkles);
        foreach (var figure in builder.figs) figure.Celebrate();
        new VictoryDance(builder).Start();
    }

    void PlayEffects(BodyPartBrick_FG head)
    {
        builder.faceVfx.Transform.Position = head.Transform.Position + new Vector3(0, .5f, -1);
        builder.faceVfx.Play();
        builder.signpostVfx.Play();
    }

    IEnumerator<Wait> NewFace()
    {
        yield return Wait.Seconds(newFaceDelay);
        IsCelebrating = false;
        builder.SetChangesEnabled(true);
        builder.signpost.GetRandomNewface();
        builder.signpost.AnimateNod();
    }
}
