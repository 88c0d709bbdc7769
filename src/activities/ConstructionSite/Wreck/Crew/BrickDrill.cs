namespace Mobbi.ConstructionSite;

/// <summary>Jackhammer that a worker uses to break up the bricks of a fallen tower.</summary>
sealed class BrickDrill(HammerGuy worker)
{
    const float Duration = .5f;

    /// <summary>Interval between puffs of dust, in seconds.</summary>
    const float DustInterval = .1f;

    Tweener? soundFade;

    /// <summary>Coroutine in which the worker runs the jackhammer for a moment. The jackhammer stops if the task is interrupted.</summary>
    public IEnumerator<Wait> Run(CharacterTask task)
    {
        var sound = worker.drillLoopSource;
        task.Reservations.Reserve(sound, Stop);
        soundFade?.Kill();
        SetSound(1);
        sound.Play();
        worker.animator.SetBool("isHammering", true);
        // The tolerance prevents an additional puff because of rounding errors.
        for (float time = 0; time < Duration - .01f; time += DustInterval)
        {
            worker.dustParticles.Emit(2);
            yield return Wait.Seconds(DustInterval);
        }
        task.Reservations.Release(sound);
    }

    void Stop()
    {
        worker.animator.SetBool("isHammering", false);
        soundFade = Tweening.FromTo(worker, 1, 0, seconds: .25f, SetSound).WhenDone(worker.drillLoopSource.Pause);
    }

    /// <summary>Sets the volume and pitch of the jackhammer's sound.</summary>
    void SetSound(float level)
    {
        worker.drillLoopSource.Pitch = level;
        worker.drillLoopSource.Volume = level;
    }
}
