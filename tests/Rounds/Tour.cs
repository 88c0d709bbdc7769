namespace Toybox.Rounds;

/// <summary>
/// How the trials leave a place and come back to it. For a row of sub-scenes, and for a lone scene, it is a <see cref="RowTour"/>.
/// </summary>
public abstract class Tour(string place)
{
    sealed class Menu : Scene
    {
        protected override void Build() { }
    }

    public string Place => place;

    /// <summary>The child is in the place, and the view has not set out for another.</summary>
    public abstract bool IsHere { get; }

    /// <summary>The name of the scene that begins where the child is now.</summary>
    public abstract string CurrentScene { get; }

    /// <summary>False if the only way out leads home.</summary>
    public virtual bool HasNeighbours => true;

    /// <summary>Whether parents are told how long it was played.</summary>
    public virtual bool IsReported => !place.StartsWith("Examples/", StringComparison.Ordinal);

    protected internal TrialRun TrialRun { get; internal set; } = null!;

    /// <summary>Whether a thing is part of the place.</summary>
    public abstract bool Owns(SceneObject sceneObject);

    /// <summary>Whether a touch on it would take the child elsewhere.</summary>
    public abstract bool IsWayOut(SceneObject sceneObject);

    /// <summary>Brings the child to the place from wherever it is in the play set, and waits until play begins there.</summary>
    public abstract void Arrive();

    /// <summary>Sets out for a neighbour as a child would, while other fingers may be down.</summary>
    /// <returns>False if the place does not let the child go just now.</returns>
    public abstract bool TryLeave();

    /// <summary>Waits until the child, who has set out, is with the neighbour.</summary>
    public abstract void ReachNeighbour();

    /// <summary>Goes on from the neighbour until the place is unloaded, or as far as one can.</summary>
    public abstract void GoFar();

    /// <summary>Moves a hidden thing into the free picture with whatever it rides on.</summary>
    /// <returns>False if that would not help, or no finger gets at it right now.</returns>
    public virtual bool TryBringBack(SceneObject hidden) => false;

    /// <summary>Closes the play set, as the home button does.</summary>
    internal void GoHome()
    {
        // What the last touch has opened would else be there after the menu.
        TrialRun.Step();
        TransitionSystem.Instance.OrNull()?.NavigateHome();
        Scenes.Open(new Menu());
    }

    /// <summary>The child has been home: some places go on, or look different from the second visit on.</summary>
    internal void Revisit()
    {
        GoHome();
        TrialRun.Step();
        Reopen();
    }

    /// <summary>Opens the play set again, in the same world.</summary>
    internal void Reopen()
    {
        Scenes.Load(PlaySet.EntrySceneFor(place));
        TrialRun.Step();
    }
}
