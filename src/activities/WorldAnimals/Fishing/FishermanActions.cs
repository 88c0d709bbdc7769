using static Mobbi.WorldAnimals.BoatAndFisherman;

namespace Mobbi.WorldAnimals;

/// <summary>Actions of the fisherman after a tap: he casts his line, reels it in, or throws his catch into the bin.</summary>
sealed class FishermanActions(BoatAndFisherman boat, FishermanVoice voice)
{
    /// <summary>Progress of the fisherman's reaction or cast animation from which he accepts another tap, from 0 to 1.</summary>
    const float MinReactionProgress = .33f;

    /// <summary>Progress of reeling in an empty line, or of a fart, from which the fisherman accepts another tap, from 0 to 1.</summary>
    const float MinPullProgress = .5f;

    /// <summary>Delay between the start of reeling in a catch and the success sound, in seconds.</summary>
    const float SuccessDelay = 1;

    /// <summary>Delay between the start of reeling in a catch and the fisherman's vocal reaction, in seconds.</summary>
    const float ReactionDelay = 2;

    static readonly string[] reactionParameters = ["satisfied", "surprised", "disgusted"];

    readonly BiteSequence biteSequence = new(boat, voice);
    RisingProbability fartProbability = new(boat.fartBaseProbability);

    /// <summary>
    /// Starts the fisherman's next action, which depends on the current one. No effect if the current action has only just begun.
    /// </summary>
    /// <param name="pointer">Pointer that tapped the boat, or null for a simulated tap.</param>
    public void StartNextAction(PointerEvent? pointer)
    {
        float progress = boat.animator.GetProgress();
        if (boat.IsInAnyState(FishermanIdleHash)) ThrowCatchOrCastOff(pointer);
        else if (boat.IsInAnyState(FishermanFishingHash)) PullEmpty();
        else if (boat.IsInAnyState(FishermanHasBiteHash)) PullCatch();
        else if (boat.IsReactingToCatch && progress >= MinReactionProgress) ThrowCatchOrCastOff(pointer);
        else if (boat.IsInAnyState(FishermanCastOffHash) && progress > MinReactionProgress) CastOff();
        else if (boat.IsInAnyState(FishermanPullEmptyHash) && progress > MinPullProgress) FartOrCastOff(pointer);
        else if (boat.IsInAnyState(FishermanFartingHash) && progress > MinPullProgress) CastOff();
    }

    void ThrowCatchOrCastOff(PointerEvent? pointer)
    {
        if (boat.CurrentCatch is { } currentCatch) currentCatch.ToBin();
        else FartOrCastOff(pointer);
    }

    void FartOrCastOff(PointerEvent? pointer)
    {
        bool isSimulatedTap = pointer is null;
        bool farts = !isSimulatedTap && fartProbability.Roll(boat.fartBaseProbability, boat.fartProbabilityRaise);
        if (farts) Fart();
        else CastOff();
    }

    void Fart()
    {
        voice.Play(boat.fartClip);
        if (Camera.Main is { } camera) boat.fisherman.SetTemporaryObjectOfInterest(camera.Transform, timeOut: 5, overrideCurrent: true);
        boat.animator.SetTrigger("Fart");
    }

    void CastOff()
    {
        boat.SetTriggerBriefly("CastOff");
        // Resets the trigger, because a trigger left over from the previous bite would cause a bite immediately.
        boat.animator.ResetTrigger("Bite");
        boat.fishingRod.EasePositionOfHook();
        biteSequence.Start();
        foreach (string reaction in reactionParameters) boat.animator.SetBool(reaction, false);
        boat.CurrentCatch = null;
        voice.Play(boat.castingLineClip);
        CameraEffects.Instance.AliveOrNull()?.ResetCamera(1);
    }

    void PullEmpty()
    {
        biteSequence.Stop();
        boat.SetTriggerBriefly("PullEmpty");
        boat.fishingRod.EasePositionOfHook();
    }

    void PullCatch()
    {
        biteSequence.Stop();
        biteSequence.EndStruggle();
        boat.SetTriggerBriefly("PullCatch");
        boat.fishingRod.EasePositionOfHook();
        boat.CurrentCatch?.AttachToHook();
        PrepareReaction(boat.CurrentCatch?.reaction ?? Catch.ReactionType.Surprise);
        voice.PlayOneShot(boat.pullCatchClip);
        boat.PlayDelayedClip(boat.successClip, SuccessDelay, overrideCurrent: false);
        boat.CloseUp.Begin(distance: 7, duration: 15, smoothTime: .5f);
    }

    /// <summary>Selects the animation and voice clip of the fisherman's reaction to a catch, which play once he has reeled it in.</summary>
    void PrepareReaction(Catch.ReactionType reaction)
    {
        var (parameter, clip, state) = reaction switch
        {
            Catch.ReactionType.Satisfaction => ("satisfied", boat.satisfactionClip, FishermanSatisfiedHash),
            Catch.ReactionType.Disgust => ("disgusted", boat.disgustClip, FishermanDisgustedHash),
            Catch.ReactionType.Laugh => ("satisfied", boat.laughClip, FishermanSatisfiedHash),
            _ => ("surprised", boat.surpriseClip, FishermanSurprisedHash),
        };
        boat.animator.SetBool(parameter, true);
        boat.PlayDelayedClip(clip, ReactionDelay, overrideCurrent: true, state);
    }
}
