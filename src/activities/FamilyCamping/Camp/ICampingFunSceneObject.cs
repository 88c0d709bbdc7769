namespace Mobbi.FamilyCamping;

/// <summary>Object or person that arrives in the van and can be unpacked.</summary>
public interface ICampingFunSceneObject
{
    /// <summary>Jumps out of the van to its place at the camp.</summary>
    void JumpFromVan(Transform newParent);

    /// <summary>Prompts the player to unpack the object.</summary>
    void Signal();
}
