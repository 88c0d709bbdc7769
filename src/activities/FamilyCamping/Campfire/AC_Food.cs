namespace Mobbi.FamilyCamping;

/// <summary>Food that a character eats in a number of bites.</summary>
public sealed class AC_Food : Component
{
    public bool isEdible;

    /// <summary>Colour of the crumbs from the outside of the food.</summary>
    public RgbaColour skinColor = RgbaColour.White;

    /// <summary>Colour of the crumbs from the inside of the food.</summary>
    public RgbaColour pulpColor = RgbaColour.White;

    public int Bites = 1;

    public event Action<AC_Food>? OnBiteEvent;

    public event Action<AC_Food>? OnEatenEvent;

    public bool IsGettingEaten { get; private set; }

    public int BitesTaken { get; private set; }

    public int BitesLeft => Bites - BitesTaken;

    public bool IsEaten { get; private set; }

    public void StartGettingEaten() => IsGettingEaten = true;

    /// <summary>Takes a bite of the food.</summary>
    /// <returns>Number of bites left, or -1 if the food is not edible.</returns>
    public int Bite()
    {
        if (!isEdible) return -1;
        BitesTaken++;
        OnBiteEvent?.Invoke(this);
        return BitesLeft;
    }

    /// <summary>Marks the food as eaten if no bites are left. Called when a character has swallowed a bite.</summary>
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
