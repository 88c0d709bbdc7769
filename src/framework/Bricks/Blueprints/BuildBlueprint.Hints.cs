namespace Mobbi;

/// <summary>How a child who does not play is helped: the next spot is shown, and a brick that fits there hops.</summary>
public partial class BuildBlueprint
{
    const float PulseDuration = .3f;

    readonly RunToken highlighterCoroutine = new();
    SceneObject? blockHighlighter;

    /// <summary>The child has dragged nothing since the last hint. Only then the spot is shown.</summary>
    public bool IsTapPlayer { get; set; }

    public void RegisterTimeOutHandler(ITimeOutHandler handler) => timeOutManager.Register(handler);

    public void UnregisterTimeOutHandler(ITimeOutHandler handler) => timeOutManager.Unregister(handler);

    /// <summary>Begins to wait anew for the next hint.</summary>
    public void ResetTimeout() => timeOutManager.ResetTimer();

    public void CancelTimeout() => timeOutManager.Stop();

    /// <summary>Goes on with the wait that <see cref="CancelTimeout"/> has interrupted.</summary>
    public void ContinueTimeout() => timeOutManager.Continue();

    public virtual void HandleTimeOut()
    {
        if (!IsRunning || IsBuildComplete || !FullyExploded || BrickPositions.Count == 0) return;
        SetHighlighterPosition();
        CallHintWobble();
    }

    /// <summary>Shows the next spot, but not to a child who drags, and not twice.</summary>
    public void SetHighlighterPosition()
    {
        if (!IsTapPlayer || blockHighlighter.IsAlive() && blockHighlighter.IsActive)
        {
            IsTapPlayer = true;
            return;
        }
        var marker = BrickPositions[GetTapPosition()];
        blockHighlighter = controller!.HighlightOption(marker.AcceptableBrick!.HighlightChoice);
        if (!blockHighlighter.IsAlive()) return;
        (blockHighlighter.Transform.Position, blockHighlighter.Transform.LocalScale) = (marker.Transform.Position, Vector3.One);
        blockHighlighter.IsActive = true;
        Run(Pulse(blockHighlighter));
    }

    /// <summary>Lets a brick hop that fits the next spot.</summary>
    public void CallHintWobble() => BrickPositions[GetTapPosition()].AcceptableBrick!.SimilarBlocks
        .Find(static brick => brick.IsAlive() && !brick.IsClicked && !brick.IsLocked)?.HintWobble();

    public void ToggleOffHighlighter() => blockHighlighter.OrNone()?.IsActive = false;

    IEnumerator<Wait> Pulse(SceneObject highlighter)
    {
        var run = highlighterCoroutine.Next();
        var curve = controller!.HighlightAnimation;
        for (float time = 0; time < PulseDuration && run.IsNewest && !IsBuildComplete && IsTapPlayer; time += Time.Delta)
        {
            if (!highlighter.IsAlive()) yield break;
            highlighter.Transform.LocalScale = highlighter.Transform.LocalScale with { Y = curve.At(time / PulseDuration) };
            yield return Wait.Frame;
        }
        if (run.IsNewest && highlighter.IsAlive() && !IsBuildComplete && IsTapPlayer) highlighter.Transform.LocalScale = new(1, curve.At(1), 1);
    }
}
