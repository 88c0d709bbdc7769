namespace Mobbi.FamilyCamping;

/// <summary>Whatever arrives in or on the van.</summary>
public interface ICampingFunSceneObject
{
    /// <summary>Leaves the van in a bow for its own place.</summary>
    void JumpFromVan(Transform newParent);

    /// <summary>Asks to be unpacked.</summary>
    void Signal();
}
