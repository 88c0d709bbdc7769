namespace Mobbi.AttachPoints;

/// <summary>What can be put on an <see cref="AttachPoint"/>.</summary>
public interface IAttachable;
