namespace Quillmark.AgeGate;

/// <summary>Called with the result when an age gate is closed.</summary>
/// <param name="result">"success" if the question was answered correctly.</param>
public delegate void OnAgeGateClosed(string result);
