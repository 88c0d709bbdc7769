namespace Mobbi.Treehouse;

/// <summary>
/// Deck of the half-pipe. In each round, it has a colour, shown by its flag, and room for a number of skaters of that colour.
/// </summary>
public sealed class SortingRegion_TRSK : Component
{
    public enum RegionColor { Blue, Red, Yellow, Green, None }

    /// <summary>The flag and the panel, which show the colour of the deck.</summary>
    public SortingMaterial_TRSK flagMaterial = null!;

    /// <summary>The flag. It rotates and jumps when the colour changes.</summary>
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

    /// <summary>Registers a skater on this deck. Skaters that are riding or being dragged are not counted.</summary>
    public void AddKidToRegion(Tottle_TRSK skater)
    {
        // If a skater is tapped while it lands on the other deck, it is registered there only after it has left.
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
