namespace Toybox.Toys.Cards;

/// <summary>A square of a bingo card: the picture of somebody who is to be found, and a stamp once that is done.</summary>
public class BingoSquare : Component
{
    /// <summary>One picture for each look, in the order that all squares and all who are to be found share.</summary>
    public List<SceneObject> options = [];

    /// <summary>The stamp. It is there once the square is done.</summary>
    public SceneObject dab = null!;

    /// <summary>The ground of the square, until it is stamped.</summary>
    public SceneObject? fill;

    /// <summary>How far it jumps under the stamp, and for how long.⧉2</summary>
    public float pulse = .25f;
    public float duration = .6f;

    public int vibrato = 5;

    public float elasticity = 1;

    public Ease easing = Ease.Linear;

    /// <summary>Sparks when the whole card is done.</summary>
    public ParticleSystem? bingoEffect;

    /// <summary>The look that it shows.</summary>
    public int ItemID { get; private set; }

    public bool Dabbed => dab.IsActive;

    public void SetItem(int look)
    {
        ItemID = look;
        for (int i = 0; i < options.Count; i++) options[i].IsActive = i == (look < options.Count ? look : 0);
    }

    /// <summary>Makes it as new.</summary>
    public void SetUp()
    {
        dab.IsActive = false;
        fill?.IsActive = true;
        SetItem(ItemID);
    }

    public virtual void Dab()
    {
        dab.IsActive = true;
        fill?.IsActive = false;
        Transform.PunchScale(new(pulse), duration, vibrato, elasticity).Eased(easing);
    }

    public void Bingo() => bingoEffect?.Play();
}
