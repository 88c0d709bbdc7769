using Mobbi.Tottle;
using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Examples;

/// <summary>Bricks give a little when they click in, and whoever watches is glad when the building grows.</summary>
public sealed class CheeredBuilding : BrickBuildingController
{
    /// <summary>Sleeping stars.</summary>
    public ParticleSystem? stars;

    float highest;

    public override void AddAnchoredBrick(BuildComponent piece)
    {
        bool isNew = !IsAnchored(piece);
        base.AddAnchoredBrick(piece);
        if (!isNew || piece is BasePlate || !IsActiveScene) return;
        piece.Transform.PunchScale(new(.07f, -.16f, .07f), .4f, vibrato: 5);
        if (piece.Transform.Position.Y < highest + Grid.Brick / 2) return;
        highest = piece.Transform.Position.Y;
        stars!.Object.Copy(at: piece.Transform.Position, isActive: true).Get<ParticleSystem>()!.Play();
        foreach (var tottle in PermenentTottles)
            if (tottle.Object.Get<MobbiTottle>() is { IsIdle: true } figure && Chance.Happens(.6f)) figure.Celebrate();
    }

    public override void ClearBricks()
    {
        highest = 0;
        base.ClearBricks();
    }
}
