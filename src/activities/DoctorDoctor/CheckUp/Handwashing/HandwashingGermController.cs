namespace Mobbi.DoctorDoctor;

/// <summary>The germs of one hand.</summary>
sealed class HandwashingGermController : Component
{
    public HandwashingHand hand = null!;
    public readonly List<UiRect> positions = [];
    public HandwashingGerm germPrefab = null!;
    public int germAmount = 7;

    /// <summary>With those that are dying.</summary>
    public List<HandwashingGerm> Germs { get; } = [];

    public void SpawnGerms()
    {
        ClearGerms();
        Chance.Shuffle(positions);
        foreach (var spot in positions[..Math.Min(germAmount, positions.Count - 1)])
        {
            Germs.Add(germPrefab.Object.Copy(Transform, isActive: true).Require<HandwashingGerm>());
            Germs[^1].Initialize(this, spot);
        }
    }

    public void ClearGerms()
    {
        foreach (var germ in Germs) germ.Object.Destroy();
        Germs.Clear();
    }

    /// <summary>Never one that is dying: the last germ would begin to die anew for as long as the child rubs.</summary>
    public void KillGerm() => Germs.Where(static germ => !germ.isDying).RandomElement()?.Kill();
}
