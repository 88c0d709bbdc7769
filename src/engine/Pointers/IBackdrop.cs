namespace Toybox;

/// <summary>
/// Hears fingers that mean nothing else. On an object with no other listener it gives way to whatever lies within a
/// <see cref="Pointers.Fingertip"/>.
/// </summary>
public interface IBackdrop : IPointerListener;
