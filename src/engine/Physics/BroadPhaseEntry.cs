namespace Toybox;

/// <summary>Broad-phase data of a collider: its node in the <see cref="ColliderTrees"/>, and when it last moved.</summary>
sealed class BroadPhaseEntry : ISharedOnCopy
{
    const int NotInTree = -1;

    /// <summary>Index of the collider's node in its <see cref="ColliderTree"/>. Only valid while the collider is in a tree.</summary>
    public int Node { get; private set; } = NotInTree;

    public bool IsInTree => Node != NotInTree;

    /// <summary>Whether the collider is in the tree for triggers. Otherwise, it is in the tree for solid colliders.</summary>
    public bool IsTrigger { get; private set; }

    /// <summary>Physics step in which the collider last moved or changed, counted by <see cref="Physics.StepCount"/>.</summary>
    public long LastMovedStep { get; set; } = -1;

    public void SetNode(int node, bool isTrigger)
    {
        Node = node;
        IsTrigger = isTrigger;
    }

    public void ClearNode() => Node = NotInTree;
}
