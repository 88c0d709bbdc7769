namespace Mobbi.UnderTheSea;

/// <summary>Moves a school of fish across the background, from one side of the screen to the other.</summary>
sealed class SchoolCrossing(BackgroundFishCameo school)
{
    /// <summary>Distance off-screen at which the school of fish appears and disappears, in units.</summary>
    const float OffscreenMargin = 3;

    /// <summary>Duration of each wave in the school's path, in seconds.</summary>
    const float WaveSeconds = 5;

    readonly Renderer[] meshRenderer = [.. school.fishCameo.Select(static fish => fish.RequireInChildren<Renderer>())];

    /// <summary>Whether the school is crossing the background. True until the last fish is off-screen.</summary>
    public bool IsRunning { get; private set; }

    Transform Transform => school.Transform;

    public void Start(bool swimsLeft)
    {
        IsRunning = true;
        var leftPosition = Animal.ScreenLeftPosition(Transform).Add(x: -OffscreenMargin);
        var rightPosition = Animal.ScreenRightPosition(Transform).Add(x: OffscreenMargin);
        Transform.Position = swimsLeft ? rightPosition : leftPosition;
        ShowFish();
        school.RunCoroutine(FishSwimmingCoroutine());
        school.RunCoroutine(ScreenCrossingCoroutine(Transform.Position, swimsLeft ? leftPosition : rightPosition));
    }

    void ShowFish()
    {
        for (int i = 0; i < school.fishCameo.Length; i++)
        {
            school.fishCameo[i].Position = school.fishSwimPoints[i].Position;
            school.fishCameo[i].Object.IsActive = true;
        }
    }

    /// <summary>
    /// Coroutine that moves the school's swim targets across the screen in waves of random height, with the fish following.
    /// </summary>
    IEnumerator<Wait> ScreenCrossingCoroutine(Vector3 startPosition, Vector3 targetPosition)
    {
        float waveHeight = 0;
        float waveProgress = 1;
        for (float time = 0; time < school.screenCrossingTime; time += Time.Delta)
        {
            if (waveProgress >= 1)
            {
                waveProgress = 0;
                waveHeight = GameRandom.Range(school.heightMinMaxMultiplier.X, school.heightMinMaxMultiplier.Y);
            }
            var straightPosition = Vector3.Lerp(startPosition, targetPosition, time / school.screenCrossingTime);
            Transform.Position = straightPosition + GetWaveOffset(waveProgress, waveHeight);
            yield return Wait.NextFrame;
            while (school.IsPaused) yield return Wait.NextFrame;
            waveProgress += Time.Delta / WaveSeconds;
        }
        Transform.Position = targetPosition;
        school.RunCoroutine(HideFish());
    }

    Vector3 GetWaveOffset(float progress, float height) =>
        new(0, school.heightChange.Evaluate(progress) * height, school.swimZOffset.Evaluate(progress) * school.zOffsetMultiplier);

    IEnumerator<Wait> FishSwimmingCoroutine()
    {
        while (IsRunning)
        {
            if (!school.IsPaused) SwimInFormation();
            yield return Wait.NextFrame;
        }
    }

    void SwimInFormation()
    {
        for (int i = 0; i < school.fishCameo.Length; i++)
        {
            var fish = school.fishCameo[i];
            school.SteerFish(fish, school.fishSwimPoints[i].Position - fish.Position, speed: 1);
        }
    }

    // Hides the fish one after the other, as soon as each has left the view.
    IEnumerator<Wait> HideFish()
    {
        for (int i = 0; i < school.fishCameo.Length; i++)
        {
            while (meshRenderer[i].IsVisible) yield return Wait.NextFrame;
            school.fishCameo[i].Object.IsActive = false;
        }
        IsRunning = false;
    }
}
