namespace Toybox;

/// <summary>Entry of a collider in the <see cref="ColliderTrees"/>, which find the colliders near a place.</summary>
sealed class BroadPhaseEntry : ISharedOnCopy
{
    const int NotInTree = -1;

    /// <summary>Index of the collider's node in its <see cref="ColliderTree"/>. Only valid while the collider is in a tree.</summary>
    public int Node { get; private set; } = NotInTree;

    public bool IsInTree => Node != NotInTree;

    /// <summary>Whether the collider is in the tree of triggers, and not in the tree of solid colliders.</summary>
    public bool IsTrigger { get; private set; }

    /// <summary>Value of <see cref="Physics.StepCount"/> when the collider last moved or changed.</summary>
    public long LastMovedStep { get; set; } = -1;

    public void SetNode(int node, bool isTrigger)
    {
        Node = node;
        IsTrigger = isTrigger;
    }

    public void ClearNode() => Node = NotInTree;
}
