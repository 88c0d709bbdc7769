namespace Mobbi.FamilyCamping;

/// <summary>Implemented by objects and people that arrive in the van at the camp, and that the player unpacks.</summary>
public interface ICampingFunSceneObject
{
    /// <summary>Makes the object jump out of the van to its place at the camp.</summary>
    /// <param name="newParent">Parent of the unpacked object.</param>
    void JumpFromVan(Transform newParent);

    /// <summary>Called when the player has been idle: prompts the player to unpack the object, for example with a hop.</summary>
    void Signal();
}
