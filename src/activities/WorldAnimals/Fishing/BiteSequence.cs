using static Mobbi.WorldAnimals.BoatAndFisherman;

namespace Mobbi.WorldAnimals;

/// <summary>Makes a fish or a piece of junk bite some time after the fisherman has cast his line.</summary>
sealed class BiteSequence(BoatAndFisherman boat, FishermanVoice voice)
{
    readonly CatchSelector catchSelector = new(boat);
    Coroutine? biteRoutine;
    Coroutine? struggleAudio;

    /// <summary>Starts the wait for a bite. Called when the fisherman casts his line.</summary>
    public void Start() => boat.Restart(ref biteRoutine, WaitForBite());

    /// <summary>Cancels the wait for a bite. Called when the fisherman reels in his line.</summary>
    public void Stop() => biteRoutine?.Stop();

    /// <summary>Ends the splashing sounds of the struggling catch when the fisherman pulls it out of the water.</summary>
    public void EndStruggle()
    {
        struggleAudio?.Stop();
        voice.PlayOneShot(boat.struggleEndClip);
    }

    IEnumerator<Wait> WaitForBite()
    {
        while (!boat.IsInAnyState(FishermanFishingHash)) yield return Wait.NextFrame;
        yield return Wait.Seconds(GameRandom.Range(1, 3f));
        if (!boat.IsInAnyState(FishermanFishingHash)) yield break;
        var nextCatch = catchSelector.PickCatch();
        boat.CurrentCatch = nextCatch;
        boat.animator.SetTrigger("Bite");
        if (boat.junks.Contains(nextCatch)) boat.fishingRod.BiteJunk();
        else boat.fishingRod.BiteFish();
        nextCatch.HandleBite();
        boat.Restart(ref struggleAudio, voice.PlayStruggleSounds());
        boat.CloseUp.Begin(distance: 6, duration: float.PositiveInfinity, smoothTime: 5);
    }
}
