using Mobbi.Tottle;
using Mobbi.Tottle.States;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

// How grown-ups fetch luggage and throw it into the train.
public partial class PropTowerController
{
    const float ThrowHeight = 3.5f, ThrowSeconds = 1, VanishSeconds = .3f;

    // What each has been sent to do last.
    readonly Dictionary<TSG_Tottle, Errand> jobs = [];

    public void HandleTrainTapped() => TryThrowLuggage(worker);

    /// <summary>A grown-up throws what it holds, or else takes the highest piece.</summary>
    public void TryThrowLuggage(TSG_Tottle tottle)
    {
        if (!isTowerDropped || !tottle.IsAdult) return;
        if (tottle.IsHoldingLuggage) Send(tottle, errand => Throw(errand, tottle));
        else SendFor(tottle, currentProps.LastOrDefault);
    }

    void HandleObjectTapped(ITouchable touchable)
    {
        switch (touchable)
        {
            // The tap that wakes somebody is no order.
            case TSG_Tottle { CurrentState: SleepingState or FallingAsleepState or WakingUpState }: break;
            case TSG_Tottle { IsAdult: false, LuggageHoldPoint.Attached: WobblingTowerProp piece }: HandleObjectTapped(piece); break;
            case TSG_Tottle tottle: TryThrowLuggage(tottle); break;
            case WobblingTowerProp { Holder: { IsAdult: true } holder }: TryThrowLuggage(holder); break;
            // A child has it, and cannot throw so far: the worker does, as soon as he has his hands free.
            case WobblingTowerProp { Holder: not null } when worker.IsHoldingLuggage: TryThrowLuggage(worker); break;
            case WobblingTowerProp piece when isTowerDropped: SendFor(worker, () => piece, SFX.rem_mobbi_item_transition); break;
        }
    }

    /// <param name="wanted">Is asked again when the figure has turned: somebody else may have been quicker.</param>
    /// <param name="sound">With which the piece leaves its place.</param>
    void SendFor(TSG_Tottle tottle, Func<WobblingTowerProp?> wanted, string? sound = null)
    {
        if (tottle.LuggageHoldPoint is { } arms && !tottle.IsHoldingLuggage && !allProps.Exists(arms.IsReservedFor)
            && wanted() is { CanBeFetched: true }) Send(tottle, errand => Fetch(errand, tottle, wanted, sound));
    }

    void Send(TSG_Tottle tottle, Func<Errand, IEnumerator<Wait>> job)
    {
        if (!tottle.IsBusy) jobs[tottle] = tottle.Do(job);
    }

    IEnumerator<Wait> Fetch(Errand errand, TSG_Tottle tottle, Func<WobblingTowerProp?> wanted, string? sound)
    {
        PutNewspaperAway(tottle);
        // Who sits cannot turn, but can catch.
        yield return tottle.IsAttached ? errand.Idle() : errand.TurnTo(wanted()!.Transform);
        if (wanted().OrNone() is not { CanBeFetched: true } piece || tottle.LuggageHoldPoint is not { IsAvailable: true } arms) yield break;
        if (sound is not null) PlaySoundOnTransform(sound, piece.Transform);
        RemoveFromTower(piece);
        piece.HopInto(arms);
        yield return Wait.Until(() => piece.IsAttached);
        if (Camera.Main is { } viewer) tottle.TurnTo(viewer.Transform);
    }

    IEnumerator<Wait> Throw(Errand errand, TSG_Tottle tottle)
    {
        if (!tottle.IsIdle) yield return errand.Idle();
        if (tottle.LuggageHoldPoint!.Attached is not WobblingTowerProp { IsDragging: false } piece) yield break;
        OnUserInteraction?.Invoke();
        tottle.IsTapHandled = true;
        piece.TakeOff();
        tottle.Laugh();
        piece.Run(FlyIntoTrain(piece));
    }

    IEnumerator<Wait> FlyIntoTrain(WobblingTowerProp piece)
    {
        var (luggage, target) = (piece.Transform, luggageThrowTarget!.Position);
        PlaySoundOnTransform(SFX.rem_mobbi_item_transition, luggage);
        luggage.SpinBy(new(0, 0, 360), ThrowSeconds);
        yield return Wait.For(luggage.JumpTo(target, ThrowHeight, ThrowSeconds));
        particleSystemGroup.Transform.Position = target with { Y = particleSystemGroup.Transform.Position.Y };
        particleSystemGroup.PlayAll();
        PlaySound(SFX.rem_mobbi_nt_general_success_01);
        yield return Wait.For(luggage.ScaleTo(0, VanishSeconds).Eased(Ease.InBack));
        DestroyProp(piece);
        OnUserInteraction?.Invoke();
        SceneController_TSG.Instance.PlayNumberVO(++propsThrown);
        CheckAllPropsThrown();
    }

    // Luggage needs the same two hands.
    static void PutNewspaperAway(TSG_Tottle tottle) => (tottle.NewspaperHoldPoint?.Attached as Newspaper_RAIL)?.Reset();
}
