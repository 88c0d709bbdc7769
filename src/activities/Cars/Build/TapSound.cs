namespace Mobbi.Cars;

/// <summary>Tap response of a car part: sounds the horn of a finished car, or rattles a part of an unfinished one.</summary>
sealed class TapSound(BuildACarCarComponent part)
{
    /// <summary>Cooldown between two tap responses of a car part, in seconds.</summary>
    const float BeepCooldown = .3f;

    bool isBeepAvailable = true;

    static BuildACarController Controller => BuildACarController.Instance!;

    /// <summary>Plays the tap response. Has no effect during the cooldown after the previous one.</summary>
    public void Play()
    {
        if (!isBeepAvailable) return;
        isBeepAvailable = false;
        part.After(BeepCooldown, () => isBeepAvailable = true);
        if (Controller.IsBuildComplete) SoundHorn();
        else Rattle();
    }

    void SoundHorn()
    {
        if (Controller.ActiveTopCarComponent is { } top) Controller.PlayAudio(top.componentTypeTop.HornSound, part.Transform);
    }

    void Rattle()
    {
        part.Transform.PunchRotation(new(0, 0, 4), seconds: .4f);
        Controller.PlayAudio(BuildACarController.AudioId.Mobbi_item_connect, part.Transform);
    }
}
