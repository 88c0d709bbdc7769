using Mobbi.Tottle;
using Mobbi.Tottle.States;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Makes adult figures at the railway station fetch luggage and throw it into the train. Busy figures are left alone.</summary>
sealed class LuggageCrew(SceneController_RAIL station)
{
    const float ThrowHeight = 3.5f;
    const float ThrowSeconds = 1;
    const float VanishSeconds = .3f;

    PropTowerController Tower => station.propTower;

    TSG_Tottle Worker => Tower.worker;

    /// <summary>
    /// Makes an adult figure throw the luggage that it is holding. A figure with empty arms fetches the top piece of the luggage tower
    /// instead.
    /// </summary>
    public void TryThrowLuggage(TSG_Tottle tottle)
    {
        if (!Tower.IsTowerDropped || !tottle.IsAdult || tottle.IsBusy) return;
        if (tottle.IsHoldingLuggage) tottle.StartTask(task => ThrowLuggage(task, tottle));
        else SendToFetch(tottle, Tower.Pieces.LastOrDefault);
    }

    IEnumerator<Wait> ThrowLuggage(FigureTask task, TSG_Tottle tottle)
    {
        if (!tottle.IsIdle) yield return task.WaitUntilReady();
        if (tottle.LuggageHoldPoint!.Attached is not WobblingTowerProp { IsDragging: false } piece) yield break;
        tottle.IsTapHandled = true;
        piece.TakeOff();
        tottle.Laugh();
        piece.RunCoroutine(FlyIntoTrain(piece));
    }

    IEnumerator<Wait> FlyIntoTrain(WobblingTowerProp piece)
    {
        var target = TrainController_TSG.Instance.LuggageThrowTarget!.Position;
        PlaySoundOnTransform(SFX.rem_mobbi_item_transition, piece.Transform);
        piece.Transform.SpinBy(new(0, 0, 360), ThrowSeconds);
        yield return Wait.For(piece.Transform.JumpTo(target, ThrowHeight, ThrowSeconds));
        var sparkles = Tower.particleSystemGroup;
        sparkles.Transform.Position = target with { Y = sparkles.Transform.Position.Y };
        sparkles.PlayAll();
        PlaySound(SFX.rem_mobbi_nt_general_success_01);
        yield return Wait.For(piece.Transform.ScaleTo(0, VanishSeconds).WithEase(Ease.InBack));
        Tower.HandleThrown(piece);
        station.ResetTimeout();
    }

    /// <summary>Makes a figure fetch a piece of luggage.</summary>
    /// <param name="findPiece">Returns the piece to fetch, or null. Called again once the figure has turned to the piece, because another
    /// figure may have taken it.</param>
    void SendToFetch(TSG_Tottle tottle, Func<WobblingTowerProp?> findPiece)
    {
        if (tottle.LuggageHoldPoint is not { } arms || tottle.IsHoldingLuggage) return;
        bool isWaitingForPiece = Tower.FindAllPieces().Exists(arms.IsReservedFor);
        bool canFetch = findPiece() is { CanBeFetched: true };
        if (isWaitingForPiece || !canFetch) return;
        tottle.StartTask(task => FetchLuggage(task, tottle, findPiece));
    }

    IEnumerator<Wait> FetchLuggage(FigureTask task, TSG_Tottle tottle, Func<WobblingTowerProp?> findPiece)
    {
        station.newspaper.TakeFrom(tottle);
        // A seated figure cannot turn, but can still catch the piece.
        if (tottle.IsAttached) yield return task.WaitUntilReady();
        else if (findPiece() is { } target) yield return task.TurnTo(target.Transform);

        var piece = findPiece().AliveOrNull();
        if (piece is not { CanBeFetched: true }) yield break;
        if (tottle.LuggageHoldPoint is not { IsAvailable: true } arms) yield break;
        PlaySoundOnTransform(SFX.rem_mobbi_item_transition, piece.Transform);
        Tower.RemoveFromTower(piece);
        piece.HopIntoArms(arms);
        yield return Wait.Until(() => piece.IsAttached);
        tottle.TurnTo(Camera.Main!.Transform);
    }

    /// <summary>Handles a tap on a figure or a piece of luggage: makes an adult throw or fetch luggage.</summary>
    public void HandleObjectTapped(ITouchable touchable)
    {
        switch (touchable)
        {
            case TSG_Tottle tottle:
                HandleFigureTapped(tottle);
                break;
            case WobblingTowerProp piece:
                HandlePieceTapped(piece);
                break;
        }
    }

    void HandleFigureTapped(TSG_Tottle tottle)
    {
        // A tap on a sleeping figure only wakes the figure.
        if (tottle.CurrentState is SleepingState or FallingAsleepState or WakingUpState) return;
        if (tottle is { IsAdult: false, LuggageHoldPoint.Attached: WobblingTowerProp piece }) HandlePieceTapped(piece);
        else TryThrowLuggage(tottle);
    }

    void HandlePieceTapped(WobblingTowerProp piece)
    {
        if (piece.Holder is { IsAdult: true } holder) TryThrowLuggage(holder);
        // A child cannot throw luggage that far. If the worker's arms are full, he first throws his own piece.
        else if (piece.Holder is not null && Worker.IsHoldingLuggage) TryThrowLuggage(Worker);
        else if (Tower.IsTowerDropped && !Worker.IsBusy) SendToFetch(Worker, () => piece);
    }
}
