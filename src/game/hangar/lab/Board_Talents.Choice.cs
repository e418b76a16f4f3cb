using Quorvane.Data;

namespace Quorvane.Hangar;

// The talent taken into battle, which is known without the board.
public sealed partial class Board_Talents
{
    /// <summary>0 bomb, 1 rocket, 2 stun, 3 invisibility, 4 laser, 5 mega bomb; -1: none.</summary>
    public static int GetTalentIndex { get => selected.Value; set => selected.Value = value; }

    static readonly SavedInt selected = new("TALENT_SELECTED", -1);
}
