namespace Mobbi.Treehouse;

/// <summary>
/// Deck of the half-pipe, where the player collects skaters of one colour. Each round sets the colour and the number of skaters.
/// </summary>
public sealed class SortingRegion_TRSK : Component
{
    public enum RegionColor { Blue, Red, Yellow, Green, None }

    /// <summary>Sets the colour of the deck's flag and banner.</summary>
    public SortingMaterial_TRSK flagMaterial = null!;

    /// <summary>Flag of the deck, which spins and jumps when its colour changes.</summary>
    public Transform flag = null!;

    readonly List<Tottle_TRSK> correctTottlesInRegion = [];
    readonly List<Tottle_TRSK> wrongTottlesInRegion = [];

    public RegionColor Color { get; private set; } = RegionColor.None;

    public int MaxKids { get; private set; }

    public int CorrectTottlesInRegionCount => correctTottlesInRegion.Count;

    public bool HasReachedMaxKids => CorrectTottlesInRegionCount >= MaxKids;

    public void SetRegion(int maxKids, RegionColor color)
    {
        correctTottlesInRegion.Clear();
        wrongTottlesInRegion.Clear();
        MaxKids = maxKids;
        Color = color;
        RotateFlagAndChangeColor();
    }

    void RotateFlagAndChangeColor()
    {
        Tweening.CompleteNow(flag);
        flag.SpinBy(new(0, 360, 0), seconds: .4f);
        flag.JumpTo(flag.Position, 2 * Transform.UnitScale, seconds: .8f);
        After(.4f, () => flagMaterial.SetColor(Color));
    }

    /// <summary>
    /// Registers a skater on this deck, and removes the skater from the previous one. Skaters who are riding or being dragged do not count
    /// on any deck.
    /// </summary>
    public void AddKidToRegion(Tottle_TRSK skater)
    {
        // Removes the skater from the other deck, where it may still be registered if it was tapped while it was landing there.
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

    public bool IsMisplaced(Tottle_TRSK skater) => wrongTottlesInRegion.Contains(skater);
}
