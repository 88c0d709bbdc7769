using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>Treatment room, as accessed by its patients, treatments and reward.</summary>
public interface ITreatmentRoom : ITimeOutController
{
    /// <summary>Point near which a dragged medicine bottle tips over and pours.</summary>
    UiRect TippingPoint { get; }

    float PlayAudio(string id);

    /// <summary>Plays a sound in response to a touch, and restarts the timer that prompts idle players.</summary>
    void PlayResponse(string sound);

    /// <summary>Called when the player has tapped the reward star. From now on, the current patient needs no treatment.</summary>
    void HandleCelebration();

    /// <summary>Called when the cured patient has received a treat as a reward.</summary>
    void HandleTreat();

    /// <summary>Slides the cured patient off-screen.</summary>
    void Outro();

    /// <summary>Slides the next patient onto the screen.</summary>
    /// <param name="isFirst">Whether this is the first patient since the player entered the scene.</param>
    void ResetScene(bool isFirst);
}
