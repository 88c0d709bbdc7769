namespace Toybox.Toys.Faces;

/// <summary>
/// Goes to the mouth of the head that it hangs on, once the scene stands. While that is built, the head is still in the mould.
/// </summary>
sealed class AtTheMouth : Component
{
    public PuppetRenderer? body;

    protected override void OnCreated() => Transform.LocalPosition = Features.MouthOf(body!.Puppet);
}
