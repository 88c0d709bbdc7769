using Mobbi.AttachPoints;

namespace Toybox.Toys.Practices;

/// <summary>Thing in a playroom that stays in its place, and that figures come to for playing.</summary>
public interface IPlaything
{
    bool IsAvailable { get; }

    /// <summary>Attaches a figure while it plays.</summary>
    AttachPoint AttachPoint { get; }

    void Play(WaitingFigure figure);
}
