namespace Mobbi;

/// <summary>A person of the older kind, who sits on pegs and rides animals.</summary>
public class Human : Animal
{
    Animal? mountedAnimal;

    public virtual void SetSitPoseActive(bool isSitting) { }

    /// <summary>Goes along with the peg, and with the animal if there is one.</summary>
    public void MountAnimal(Animal? animal, BaseSnapPeg peg)
    {
        Transform.Parent = peg.Transform;
        if (!animal.IsAlive()) return;
        (animal.MountedHuman, mountedAnimal) = (this, animal);
    }

    public void UnMountAnimal(Animal? animal)
    {
        Transform.Parent = null;
        if (!animal.IsAlive()) return;
        (animal.MountedHuman, mountedAnimal) = (null, null);
    }
}
