namespace Mobbi.FamilyCamping;

/// <summary>What is eaten in so many bites.</summary>
public sealed class AC_Food : Component
{
    public bool isEdible;

    /// <summary>Of the crumbs.⧉2</summary>
    public Tint skinColor = Tint.White;
    public Tint pulpColor = Tint.White;

    public int Bites = 1;

    public event Action<AC_Food>? OnBiteEvent, OnEatenEvent;

    public bool IsGettingEaten { get; private set; }

    public int BitesTaken { get; private set; }

    public int BitesLeft => Bites - BitesTaken;

    public bool IsEaten { get; private set; }

    public void StartGettingEaten() => IsGettingEaten = true;

    /// <returns>The bites that are left; -1 if it cannot be eaten.</returns>
    public int Bite()
    {
        if (!isEdible) return -1;
        BitesTaken++;
        OnBiteEvent?.Invoke(this);
        return BitesLeft;
    }

    /// <summary>A bite has been swallowed, perhaps the last.</summary>
    public void Bit()
    {
        if (BitesLeft <= 0) Eaten();
    }

    public void Eaten()
    {
        Object.IsActive = false;
        IsEaten = true;
        OnEatenEvent?.Invoke(this);
    }
}
