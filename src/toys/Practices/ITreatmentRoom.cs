using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>What patients, treatments and the reward ask of their room.</summary>
public interface ITreatmentRoom : ITimeOutController
{
    /// <summary>Bottles pour near it.</summary>
    UiRect TippingPoint { get; }

    float PlayAudio(string id);

    /// <summary>A sound for something that counts as play.</summary>
    void PlayResponse(string sound);

    /// <summary>The star has been tapped: nothing else is to be done for this patient.</summary>
    void HandleCelebration();

    /// <summary>The patient has its treat, and is glad.</summary>
    void HandleTreat();

    /// <summary>The patient slides out.</summary>
    void Outro();

    /// <summary>The next patient slides in.</summary>
    void ResetScene(bool first);
}
