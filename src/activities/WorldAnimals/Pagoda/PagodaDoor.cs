namespace Mobbi.WorldAnimals;

/// <summary>Door of the pagoda with the animal behind it.</summary>
public sealed class PagodaDoor : Component, IPointerDown
{
    /// <summary>Time after a closing sound in which no other door plays one, in seconds.</summary>
    const double ShutSoundInterval = .04;

    public Animator animator = null!;
    public SoundSource aSource = null!;
    public SoundClip openAudioClip = null!;
    public SoundClip closeAudioClip = null!;

    /// <summary>Pose of the animal in the open door.</summary>
    public Transform doorEdgeRefTransform = null!;

    /// <summary>Whether the pair of the animal has been found.</summary>
    public bool IsMatched { get; set; }

    public bool IsOpen { get; private set; }

    /// <summary>Whether the animal is visible.</summary>
    public bool IsGuestShown => MatchingGameProp?.bodyRenderer?.IsEnabled == true;

    /// <summary>The animal behind the door. Null until the door is first opened.</summary>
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

    /// <summary>Rattles the door as a hint. Has no effect while the door is still closing, because it would never close then.</summary>
    public void TapIncentive()
    {
        if (!IsGuestShown) animator.SetTrigger("TapIncentive");
    }

    /// <summary>Called when the animation of the door reaches an event.</summary>
    public void HandleClipEvent(string eventName)
    {
        if (eventName == "Open") PlayOpenAudio();
        else ShowGuest(eventName == "Ajar");
        if (eventName == "Shut") PlayCloseAudio();
    }

    // While the door is closed, the animal is hidden, because a beak or trunk would stick out.
    void ShowGuest(bool isShown) => MatchingGameProp?.bodyRenderer?.IsEnabled = isShown;

    void PlayOpenAudio() => aSource.PlayOneShot(openAudioClip);

    void PlayCloseAudio()
    {
        if (MatchingPairGameController.Instance is not { } game) return;
        if (Time.Now - game.TimeOfLastCloseAudio < ShutSoundInterval) return;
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
