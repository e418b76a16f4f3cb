/*
 * Writes lines into a small picture in memory with SDL's debug font, then shows the used part of
 * it over the game. Surface, renderer and target are made once and used again for each Draw.
 */
using SDL;
using static SDL.SDL3;

namespace Quorvane.Desktop;

/// <summary>Shows the lines that a developer build notes, in green in the upper left corner.</summary>
sealed unsafe class DeveloperNotes
{
    const int Letter = SDL_DEBUG_TEXT_FONT_CHARACTER_SIZE, Row = Letter + 2, Columns = 64, Rows = 8, LinesInHeight = 50;

    readonly PictureTarget picture = new();
    readonly SDL_Surface* surface = SDL_CreateSurface(Columns * Letter, Rows * Row, SDL_PIXELFORMAT_RGBA32);
    readonly SDL_Renderer* writer;

    public DeveloperNotes() => writer = SDL_CreateSoftwareRenderer(surface);

    /// <param name="view">Where the game's picture lies.</param>
    public void Draw(IReadOnlyList<string> lines, Rect view)
    {
        var (count, columns) = (Math.Min(lines.Count, Rows), 0);
        SDL_SetRenderDrawColor(writer, 0, 0, 0, 255);
        SDL_RenderClear(writer);
        SDL_SetRenderDrawColor(writer, 0, 255, 0, 255);
        for (var i = 0; i < count; i++)
        {
            SDL_RenderDebugText(writer, 1, i * Row + 1, lines[i]);
            // Keeps the longest length so far, up to 64 columns.
            columns = Math.Clamp(lines[i].Length, columns, Columns);
        }
        // The renderer may still hold back its drawing; the pixels are read directly below, so it
        // must be finished here.
        SDL_FlushRenderer(writer);
        SDL_FlipSurface(surface, SDL_FlipMode.SDL_FLIP_VERTICAL);
        picture.Fill(surface->w, surface->h, surface->pixels);
        var part = new Vector2(columns * Letter + 2, count * Row);
        // Fits 50 rows into the view: at a height of 1000 a row of 10 pixels becomes 20.
        var size = part * (view.Size.Y / LinesInHeight / Row);
        var corner = new Vector2(view.Min.X, view.Max.Y - size.Y);
        // After the flip the text lies at the high end: three lines take heights 50 to 80 of 80.
        picture.ShowIn(new Rect(corner, corner + size), new Rect(new Vector2(0, surface->h - part.Y), new Vector2(part.X, surface->h)));
    }
}
