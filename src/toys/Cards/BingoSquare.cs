namespace Toybox.Toys.Cards;

/// <summary>Square of a bingo card. It shows the picture of a character to find, and a stamp once the character has been found.</summary>
public class BingoSquare : Component
{
    /// <summary>
    /// Child objects with the pictures of all looks, in the same order as in <see cref="AbstractBingoItem.options"/>. Only one is active.
    /// </summary>
    public List<SceneObject> options = [];

    /// <summary>Child object with the stamp, which is active once the character on the bingo square has been found.</summary>
    public SceneObject dabMark = null!;

    /// <summary>Background of the bingo square, which is active until the square is stamped.</summary>
    public SceneObject? fill;

    /// <summary>Amplitude by which the scale of the bingo square oscillates when it is stamped.</summary>
    public float pulse = .25f;

    /// <summary>Duration of the bingo square's stamp animation, in seconds.</summary>
    public float duration = .6f;

    public int vibrato = 5;

    public float elasticity = 1;

    public Ease easing = Ease.Linear;

    /// <summary>Particle effect that plays on the square when the whole bingo card is stamped.</summary>
    public ParticleSystem? bingoEffect;

    /// <summary>Index of the picture on the bingo square.</summary>
    public int ItemID { get; private set; }

    public bool IsDabbed => dabMark.IsActive;

    public void SetItem(int itemId)
    {
        ItemID = itemId;
        int shown = itemId < options.Count ? itemId : 0;
        for (int i = 0; i < options.Count; i++) options[i].IsActive = i == shown;
    }

    /// <summary>Removes the stamp from the bingo square.</summary>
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
