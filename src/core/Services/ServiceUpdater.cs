namespace Quillmark.Core;

/// <summary>Updates services that are not components once per frame.</summary>
public sealed class ServiceUpdater : Singleton<ServiceUpdater>
{
    readonly List<IUpdatable> updatables = [];

    public void Add(IUpdatable updatable) => updatables.Add(updatable);

    public void Remove(IUpdatable updatable) => updatables.Remove(updatable);

    protected override void OnUpdate()
    {
        // Services that are added during the loop are updated as well.
        for (int i = 0; i < updatables.Count; i++) updatables[i].Update();
    }
}
