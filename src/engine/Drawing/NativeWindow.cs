using SDL;

namespace Toybox;

/// <summary>Handles of a native window and its OpenGL context.</summary>
readonly unsafe struct NativeWindow(SDL_Window* window, SDL_GLContextState* context)
{
    public SDL_Window* Window => window;

    public SDL_GLContextState* Context => context;
}
