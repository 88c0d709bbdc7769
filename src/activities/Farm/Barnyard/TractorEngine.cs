using static Mobbi.Farm.GM_Controller;

namespace Mobbi.Farm;

/// <summary>The tractor's engine sounds and exhaust.</summary>
sealed class TractorEngine(FarmTractor tractor)
{
    Coroutine? soundChange;

    static GM_Controller Barnyard => GM_Controller.Instance!;

    public void TurnOn()
    {
        tractor.exhaust.Play();
        tractor.animator.SetBool("IsEngineRunning", true);
        Barnyard.PlaySFX(AudioId.Tractor_EngineStart);
        Barnyard.StartSFXPitchChange(AudioId.Tractor_EngineStart, startPitch: 1.5f, targetPitch: 1, fadeDuration: 1);
        ChangeSoundAfterOneSecond(() => Barnyard.sfxAudioAsset.PlayPitched(AudioId.Tractor_EngineRunning, 1));
    }

    public void TurnOff()
    {
        tractor.exhaust.Stop();
        tractor.animator.SetBool("IsEngineRunning", false);
        Barnyard.StartSFXPitchChange(AudioId.Tractor_EngineRunning, startPitch: 1, targetPitch: .5f, fadeDuration: 1);
        ChangeSoundAfterOneSecond(() => Barnyard.StopSFX(AudioId.Tractor_EngineRunning));
    }

    // Starts or stops an engine sound after one second. Cancels a change that is still waiting.
    void ChangeSoundAfterOneSecond(Action change) => tractor.After(ref soundChange, seconds: 1, change);
}
