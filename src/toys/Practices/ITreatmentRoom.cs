using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>Interface through which patients, treatments and the reward use their treatment room.</summary>
public interface ITreatmentRoom : ITimeOutController
{
    /// <summary>Bottles near this point are tipped and pour.</summary>
    UiRect TippingPoint { get; }

    float PlayAudio(string id);

    /// <summary>Plays a sound in response to the player, and restarts the idle timer.</summary>
    void PlayResponse(string sound);

    /// <summary>Called when the player has tapped the star. The current patient needs no more treatment.</summary>
    void HandleCelebration();

    /// <summary>Called when the patient has received a treat.</summary>
    void HandleTreat();

    /// <summary>Lets the patient slide out.</summary>
    void Outro();

    /// <summary>Lets the next patient slide in.</summary>
    /// <param name="first">Whether the patient is the first one of this visit.</param>
    void ResetScene(bool first);
}
