namespace Toybox.Toys.Cards;

/// <summary>Square of a bingo card, with the picture of a character to find. Gets stamped when the character is found.</summary>
public class BingoSquare : Component
{
    /// <summary>
    /// Child objects with the pictures of all looks, in the same order as <see cref="AbstractBingoItem.options"/>. Only one is active.
    /// </summary>
    public List<SceneObject> options = [];

    /// <summary>Stamp of the square. Active once the character has been found.</summary>
    public SceneObject dabMark = null!;

    /// <summary>Background of the square while it is unstamped, or null for none.</summary>
    public SceneObject? fill;

    /// <summary>Strength of the punch scale animation when the square is stamped.</summary>
    public float pulse = .25f;

    /// <summary>Duration of the stamp animation, in seconds.</summary>
    public float duration = .6f;

    public int vibrato = 5;

    public float elasticity = 1;

    public Ease easing = Ease.Linear;

    /// <summary>Particle effect for a bingo, when all squares of the card are stamped. Null for none.</summary>
    public ParticleSystem? bingoEffect;

    /// <summary>Index of the square's picture.</summary>
    public int ItemID { get; private set; }

    public bool IsDabbed => dabMark.IsActive;

    public void SetItem(int itemId)
    {
        ItemID = itemId;
        int shown = itemId < options.Count ? itemId : 0;
        for (int i = 0; i < options.Count; i++) options[i].IsActive = i == shown;
    }

    /// <summary>Removes the stamp from the square.</summary>
    public void SetUp()
    {
        dabMark.IsActive = false;
        fill?.IsActive = true;
        SetItem(ItemID);
    }

    public virtual void Dab()
    {
        dabMark.IsActive = true;
        fill?.IsActive = false;
        Transform.PunchScale(new(pulse), duration, vibrato, elasticity).WithEase(easing);
    }

    public void PlayBingoEffect() => bingoEffect?.Play();
}
