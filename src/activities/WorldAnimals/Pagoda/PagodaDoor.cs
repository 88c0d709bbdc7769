namespace Mobbi.WorldAnimals;

/// <summary>A door of the pagoda, and whoever stands behind it.</summary>
public sealed class PagodaDoor : Component, IPointerDown
{
    /// <summary>Seconds within which doors that shut together are heard once.</summary>
    const double ShutSoundInterval = .04;

    public Animator animator = null!;
    public SoundSource aSource = null!;
    public SoundClip openAudioClip = null!;
    public SoundClip closeAudioClip = null!;

    /// <summary>The spot in the doorway on which its guest stands.</summary>
    public Transform doorEdgeRefTransform = null!;

    public bool IsMatched { get; set; }

    public bool IsOpen { get; private set; }

    public bool IsGuestShown => MatchingGameProp?.bodyRenderer?.IsEnabled == true;

    public MatchingGameProp? MatchingGameProp
    {
        get;
        set
        {
            field = value;
            value?.RevealInDoor(this);
            ShowGuest(false);
        }
    }

    public void Open()
    {
        IsOpen = true;
        animator.ResetTrigger("Close");
        animator.SetTrigger("Open");
    }

    public void Close()
    {
        IsOpen = false;
        animator.ResetTrigger("Open");
        animator.SetTrigger("Close");
    }

    /// <summary>Rattles, unless it is still on its way shut: it would never get there.</summary>
    public void TapIncentive()
    {
        if (!IsGuestShown) animator.SetTrigger("TapIncentive");
    }

    /// <summary>Comes from its movements.</summary>
    public void HandleClipEvent(string mark)
    {
        if (mark == "Open") PlayOpenAudio();
        else ShowGuest(mark == "Ajar");
        if (mark == "Shut") PlayCloseAudio();
    }

    // Beaks and trunks would reach through the closed door.
    void ShowGuest(bool isShown) => MatchingGameProp?.bodyRenderer?.IsEnabled = isShown;

    void PlayOpenAudio() => aSource.PlayOneShot(openAudioClip);

    void PlayCloseAudio()
    {
        if (MatchingPairGameController.Instance is not { } game || Time.Now - game.TimeOfLastCloseAudio < ShutSoundInterval) return;
        game.TimeOfLastCloseAudio = Time.Now;
        aSource.PlayOneShot(closeAudioClip);
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        var game = MatchingPairGameController.Instance;
        if (IsOpen) game?.OpenDoorTapped(this);
        else game?.ClosedDoorTapped(this);
    }
}
