using Mobbi;

namespace Toybox.Examples;

/// <summary>What the controllers of all places have in common: a friend invites an idle child.</summary>
public abstract class PageController<T> : AbstractSceneController<T> where T : PageController<T>
{
    /// <summary>Those who call when nothing happens.</summary>
    public List<Friend> hosts = [];

    public override void HandleTimeOut() => Chance.Pick(hosts).Invite();

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        // Somebody is glad that the child has come.
        hosts[0].Invite();
    }
}
