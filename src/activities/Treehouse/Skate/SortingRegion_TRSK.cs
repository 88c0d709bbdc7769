namespace Mobbi.Treehouse;

/// <summary>One of the two decks. It has a colour for each round, shown by its flag, and room for so many skaters of that colour.</summary>
public sealed class SortingRegion_TRSK : Component
{
    public enum RegionColor { Blue, Red, Yellow, Green, None }

    /// <summary>What shows its colour.</summary>
    public SortingMaterial_TRSK flagMaterial = null!;

    /// <summary>Turns round and jumps when the colour changes.</summary>
    public Transform flag = null!;

    readonly List<Tottle_TRSK> correctTottlesInRegion = [];
    readonly List<Tottle_TRSK> wrongTottlesInRegion = [];

    public RegionColor Color { get; private set; } = RegionColor.None;

    public int MaxKidsInThisRegion { get; private set; }

    public int CorrectTottlesInRegionCount => correctTottlesInRegion.Count;

    public bool HasReachedMaxKids => CorrectTottlesInRegionCount >= MaxKidsInThisRegion;

    public void SetRegion(int maxKids, RegionColor color)
    {
        correctTottlesInRegion.Clear();
        wrongTottlesInRegion.Clear();
        MaxKidsInThisRegion = maxKids;
        Color = color;
        RotateFlagAndChangeColor();
    }

    /// <summary>It stands here; one that is on its way through is not counted.</summary>
    public void AddKidToRegion(Tottle_TRSK skater)
    {
        // A tap just as it landed on the other deck may have sent it off before it was counted there.
        skater.CurrentSortingRegion?.RemoveKidFromRegion(skater);
        skater.CurrentSortingRegion = this;
        if (skater.IsKidSkating || skater.IsDragging) return;
        var list = skater.KidSortingColor == Color ? correctTottlesInRegion : wrongTottlesInRegion;
        if (!list.Contains(skater)) list.Add(skater);
    }

    public void RemoveKidFromRegion(Tottle_TRSK skater)
    {
        correctTottlesInRegion.Remove(skater);
        wrongTottlesInRegion.Remove(skater);
    }

    public bool HasOnlyCorrectTottles() => wrongTottlesInRegion.Count == 0 && correctTottlesInRegion.Count > 0;

    public bool HasWrong(Tottle_TRSK skater) => wrongTottlesInRegion.Contains(skater);

    void RotateFlagAndChangeColor()
    {
        Tweening.Finish(flag);
        flag.SpinBy(new(0, 360, 0), .4f);
        flag.JumpTo(flag.Position, 2 * Transform.Unit, .8f);
        After(.4f, () => flagMaterial.SetColor(Color));
    }
}
