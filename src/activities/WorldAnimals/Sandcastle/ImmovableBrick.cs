namespace Mobbi.WorldAnimals;

/// <summary>What a castle stands on.</summary>
public sealed class ImmovableBrick : Brick
{
    /// <summary>Its own, then those of all that is built on it.</summary>
    public List<Peg> AllPegs { get; } = [];

    public override bool IsDraggable => false;

    protected override void OnCreated()
    {
        BaseBrick = this;
        AllPegs.AddRange(pegs);
        SetUpRigidbody(isKinematic: true);
    }
}
