namespace Quillmark.Core;

/// <summary>Updates services that are no components themselves.</summary>
public sealed class ServiceUpdater : Singleton<ServiceUpdater>
{
    readonly List<IUpdatable> updatables = [];

    public void Add(IUpdatable updatable) => updatables.Add(updatable);

    public void Remove(IUpdatable updatable) => updatables.Remove(updatable);

    protected override void OnUpdate()
    {
        // One that is added on the way has its turn at once.
        for (int i = 0; i < updatables.Count; i++) updatables[i].Update();
    }
}
