using Mobbi.AttachPoints;

namespace Toybox.Toys.Practices;

/// <summary>What stays where it is in a playroom, and is gone to.</summary>
public interface IPlaything
{
    bool IsAvailable { get; }

    /// <summary>Where a figure is put to play with it.</summary>
    AttachPoint AttachPoint { get; }

    void Play(WaitingFigure figure);
}
