namespace Mobbi;

/// <summary>How a child who does not play is helped with a model: the next spot is shown, and a brick that fits there hops.</summary>
sealed class BuildHints(BuildBlueprint model)
{
    const float PulseDuration = .3f;

    readonly RunToken highlighterCoroutine = new();
    SceneObject? blockHighlighter;

    PositionMarker NextSpot => model.BrickPositions[model.GetTapPosition()];

    /// <summary>Shows the next spot, but not to a child who drags, and not twice.</summary>
    public void ShowSpot(IFreeBuildController controller)
    {
        if (!model.IsTapPlayer || blockHighlighter.IsAlive() && blockHighlighter.IsActive)
        {
            model.IsTapPlayer = true;
            return;
        }
        blockHighlighter = controller.HighlightOption(NextSpot.AcceptableBrick.HighlightChoice);
        if (!blockHighlighter.IsAlive()) return;
        blockHighlighter.Transform.Position = NextSpot.Transform.Position;
        blockHighlighter.Transform.LocalScale = Vector3.One;
        blockHighlighter.IsActive = true;
        model.Run(Pulse(blockHighlighter, controller.HighlightAnimation));
    }

    public void HideSpot() => blockHighlighter.OrNone()?.IsActive = false;

    public void LetBrickHop() => NextSpot.AcceptableBrick.SimilarBlocks
        .Find(static brick => brick.IsAlive() && !brick.IsClicked && !brick.IsLocked)?.HintWobble();

    IEnumerator<Wait> Pulse(SceneObject highlighter, KeyCurve curve)
    {
        var run = highlighterCoroutine.Next();
        for (float time = 0; time < PulseDuration && IsWanted(); time += Time.Delta)
        {
            if (!highlighter.IsAlive()) yield break;
            highlighter.Transform.LocalScale = highlighter.Transform.LocalScale with { Y = curve.At(time / PulseDuration) };
            yield return Wait.Frame;
        }
        if (IsWanted() && highlighter.IsAlive()) highlighter.Transform.LocalScale = new(1, curve.At(1), 1);

        bool IsWanted() => run.IsNewest && model is { IsBuildComplete: false, IsTapPlayer: true };
    }
}
