namespace Mobbi.FamilyCamping;

/// <summary>Object or person that the player unpacks from the van at the camp.</summary>
public interface ICampingFunSceneObject
{
    /// <summary>Makes the object or person jump from the van to its place at the camp.</summary>
    /// <param name="newParent">New parent of the unpacked object.</param>
    void JumpFromVan(Transform newParent);

    /// <summary>Prompts an idle player to unpack the object, for example with a few hops.</summary>
    void Signal();
}
