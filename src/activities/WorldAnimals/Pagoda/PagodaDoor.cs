namespace Mobbi.WorldAnimals;

/// <summary>Door of the pagoda, with an animal of the matching game behind it.</summary>
public sealed class PagodaDoor : Component, IPointerDown
{
    public Animator animator = null!;
    public SoundSource aSource = null!;
    public SoundClip openAudioClip = null!;
    public SoundClip closeAudioClip = null!;

    /// <summary>Position and rotation of the animal in the open doorway.</summary>
    public Transform doorEdgeRefTransform = null!;

    /// <summary>Whether the player has found the pair of the animal behind this door.</summary>
    public bool IsMatched { get; set; }

    public bool IsOpen { get; private set; }

    /// <summary>Whether the animal behind the door is visible.</summary>
    public bool IsAnimalVisible => MatchingGameProp?.bodyRenderer?.IsEnabled == true;

    /// <summary>Animal behind the door. Null until the player first opens the door.</summary>
    public MatchingGameProp? MatchingGameProp { get; private set; }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        var game = MatchingPairGameController.Instance;
        if (IsOpen) game?.OpenDoorTapped(this);
        else game?.ClosedDoorTapped(this);
    }

    /// <summary>Places an animal behind the door, hidden until the door opens. Null leaves the doorway empty.</summary>
    public void PlaceAnimal(MatchingGameProp? animal)
    {
        MatchingGameProp = animal;
        animal?.RevealInDoor(this);
        SetAnimalVisible(false);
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

    /// <summary>Rattles the door to prompt the player. No effect while the door is closing, because it would then never close.</summary>
    public void TapIncentive()
    {
        if (!IsAnimalVisible) animator.SetTrigger("TapIncentive");
    }

    /// <summary>Handles an animation event of the door: plays its sounds, and shows or hides the animal.</summary>
    public void HandleClipEvent(string eventName)
    {
        switch (eventName)
        {
            case "Open":
                PlayOpenAudio();
                break;
            case "Ajar":
                SetAnimalVisible(true);
                break;
            case "Shut":
                SetAnimalVisible(false);
                PlayCloseAudio();
                break;
        }
    }

    // Shows or hides the animal behind the door. The animal is hidden while the door is closed, because its beak or trunk would stick out.
    void SetAnimalVisible(bool isShown) => MatchingGameProp?.bodyRenderer?.IsEnabled = isShown;

    void PlayOpenAudio() => aSource.PlayOneShot(openAudioClip);

    void PlayCloseAudio()
    {
        bool isAudible = MatchingPairGameController.Instance?.TryStartCloseSound() == true;
        if (isAudible) aSource.PlayOneShot(closeAudioClip);
    }
}
