namespace Mobbi.WorldAnimals;

/// <summary>Component for the door of the pagoda with the animal behind it.</summary>
public sealed class PagodaDoor : Component, IPointerDown
{
    /// <summary>Time after a closing sound during which no other door plays one, in seconds.</summary>
    const double ShutSoundInterval = .04;

    public Animator animator = null!;
    public SoundSource aSource = null!;
    public SoundClip openAudioClip = null!;
    public SoundClip closeAudioClip = null!;

    /// <summary>Position and rotation of the animal in the open door.</summary>
    public Transform doorEdgeRefTransform = null!;

    /// <summary>Whether the player has found the pair to which the animal belongs.</summary>
    public bool IsMatched { get; set; }

    public bool IsOpen { get; private set; }

    /// <summary>Whether the animal is visible.</summary>
    public bool IsAnimalVisible => MatchingGameProp?.bodyRenderer?.IsEnabled == true;

    /// <summary>Animal behind the door. Null until the player first opens the door.</summary>
    public MatchingGameProp? MatchingGameProp
    {
        get;
        set
        {
            field = value;
            value?.RevealInDoor(this);
            SetAnimalVisible(false);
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

    /// <summary>
    /// Rattles the door, to prompt the player. Has no effect while the door is closing, because it would then never close.
    /// </summary>
    public void TapIncentive()
    {
        if (!IsAnimalVisible) animator.SetTrigger("TapIncentive");
    }

    /// <summary>Plays the door's sounds, and shows or hides the animal. Called when the animation of the door reaches an event.</summary>
    public void HandleClipEvent(string eventName)
    {
        if (eventName == "Open") PlayOpenAudio();
        else SetAnimalVisible(eventName == "Ajar");
        if (eventName == "Shut") PlayCloseAudio();
    }

    // Shows or hides the animal. It is hidden while the door is closed, because a beak or trunk would stick out.
    void SetAnimalVisible(bool isShown) => MatchingGameProp?.bodyRenderer?.IsEnabled = isShown;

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
