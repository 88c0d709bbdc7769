namespace Mobbi.Zelt.BrickBuilding;

// The vacuum.
public partial class BrickBuildingController
{
    /// <summary>Seconds in which everything is on its way, however much it is.</summary>
    const float ClearTime = .4f;

    // While many pieces leave in one frame, all others hear of it once.
    bool isClearing, isOutdated;

    public event Action? OnClearBricks;

    /// <summary>Sucks up all that is not in somebody's hand. Plates stay, and so do those who live here.</summary>
    public virtual void ClearBricks()
    {
        RemoveAnchoredBricks(basePlates);
        foreach (var plate in basePlates) plate.ClearAttachPoints();
        foreach (var tottle in permenentTottles) RemoveLooseBrick(tottle);
        PlaySound3DAtTransform(AudioID.ClearBricks, Transform);
        List<BuildComponent> anchored = GetAvailableBricks(AnchoredBricks), loose = GetAvailableBricks(LooseBricks);
        Run(ClearBricksCoroutine(anchored));
        Run(ClearBricksCoroutine(loose));
        OnClearBricks?.Invoke();
        AddAnchoredBricks(basePlates);
        foreach (var tottle in permenentTottles) AddLooseBrick(tottle);
        UpdateAllBuildComponentAttachPoints();
    }

    /// <summary>Sucks up one piece after the other, the highest first.</summary>
    public IEnumerator<Wait> ClearBricksCoroutine(IReadOnlyList<BuildComponent> pieces)
    {
        var waiting = pieces.OrderByDescending(static piece => piece.Transform.Position.Y).ToArray();
        double start = Time.Now;
        for (int i = 0; i < waiting.Length;)
        {
            isClearing = true;
            try
            {
                // Several may be due in one frame.
                for (; i < waiting.Length && Time.Now - start >= ClearTime * i / waiting.Length - Time.Step / 2; i++)
                    if (waiting[i].IsAlive()) waiting[i].SuckUp();
            }
            finally { isClearing = false; }
            if (isOutdated) UpdateAllBuildComponentAttachPoints();
            if (i < waiting.Length) yield return Wait.Frame;
        }
    }

    /// <summary>Those that no finger holds, neither themselves nor what carries them.</summary>
    protected virtual List<BuildComponent> GetAvailableBricks(IReadOnlyList<BuildComponent> list) =>
        [.. list.Where(static piece => piece.IsAlive() && !piece.IsHeld)];
}
