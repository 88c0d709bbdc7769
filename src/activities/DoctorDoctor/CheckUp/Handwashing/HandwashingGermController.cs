namespace Mobbi.DoctorDoctor;

/// <summary>Spawns and removes the germs on one of the patient's hands.</summary>
sealed class HandwashingGermController : Component
{
    public HandwashingHand hand = null!;

    /// <summary>Possible germ positions on the hand. Each germ takes a random one.</summary>
    public readonly List<UiRect> positions = [];

    public HandwashingGerm germPrefab = null!;
    public int germAmount = 7;

    /// <summary>Germs on the hand, including those that are shrinking before they are destroyed.</summary>
    public List<HandwashingGerm> Germs { get; } = [];

    public void SpawnGerms()
    {
        ClearGerms();
        GameRandom.Shuffle(positions);
        foreach (var spot in positions[..Math.Min(germAmount, positions.Count - 1)])
        {
            var germ = germPrefab.Object.Copy(Transform, isActive: true).Require<HandwashingGerm>();
            Germs.Add(germ);
            germ.Initialize(this, spot);
        }
    }

    public void ClearGerms()
    {
        foreach (var germ in Germs) germ.Object.Destroy();
        Germs.Clear();
    }

    /// <summary>Removes a random germ from the hand. Has no effect if there is none.</summary>
    public void KillGerm() => Germs.Where(static germ => !germ.isDying).RandomElement()?.Kill();
}
