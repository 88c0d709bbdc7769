namespace Mobbi.AmusementPark;

/// <summary>Driver and passenger of the train in the gear puzzle, who wave while the train moves.</summary>
sealed class TrainPassengers(GearPuzzle_Train train)
{
    bool isWaving;

    /// <summary>Makes the driver and the passenger wave, unless they are already waving.</summary>
    public void PassengersWave()
    {
        if (isWaving) return;
        isWaving = true;
        train.RunCoroutine(WaveArm(train.driverArmPivot, train.driverWaveTarget, seconds: .85f, onComplete: null));
        // The passenger waves more slowly, so that this coroutine ends last.
        train.RunCoroutine(WaveArm(train.kidArmPivot, train.kidWaveTarget, seconds: 1, () => isWaving = false));
    }

    /// <summary>Coroutine that raises and lowers an arm three times.</summary>
    /// <param name="target">Rotation of the raised arm, as Euler angles in degrees.</param>
    /// <param name="seconds">Duration of each upward or downward movement, in seconds.</param>
    IEnumerator<Wait> WaveArm(Transform arm, Vector3 target, float seconds, Action? onComplete)
    {
        const int WaveCount = 3;
        for (int i = 0; i < WaveCount; i++)
        {
            yield return train.Over(seconds, progress => arm.LocalEulerAngles = target * Ease.InOutQuad.Evaluate(progress));
            yield return train.Over(seconds, progress => arm.LocalEulerAngles = target * Ease.InOutQuad.Evaluate(1 - progress));
        }
        yield return Wait.Seconds(.3f);
        onComplete?.Invoke();
    }
}
