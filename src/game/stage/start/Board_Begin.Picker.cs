/*
 * Draws up to three different abilities, spins a reel for each and lets the player choose once the
 * last reel has stopped. realAbilities holds the offer and abilityIndex the chosen box; a choice
 * can be changed freely, because nothing is applied before TakeAbility. OnPressedButtonStartPlay
 * calls that at the start of the run, and only with a box chosen.
 */
using Quorvane.Core;

namespace Quorvane.Stage;

// The choice of a start ability: three boxes, of which the player takes one.
public sealed partial class Board_Begin
{
    const int numberBox = 3, Nothing = -1;
    const float CoverFade = 6, Dark = 0.75f;

    /// <summary>How many icons pass in each box.</summary>
    static readonly int[] numbers = [18, 32, 48];

    /// <summary>What the boxes offer; fewer than three when little is left to learn.</summary>
    readonly List<int> realAbilities = [];
    int abilityIndex = Nothing, reelsRunning;
    Routine runText;

    void RandomAbilities()
    {
        // Each drawn ability leaves this list, so no two boxes offer the same one.
        var left = GetListIndex();
        while (realAbilities.Count < numberBox && left.Count > 0)
        {
            var place = Chance.Range(0, left.Count);
            realAbilities.Add(left[place]);
            left.RemoveAt(place);
        }

        // A fresh list, since the first has lost what was drawn; the passing icons may show any
        // open ability.
        var candidates = GetListIndex();
        // Counted before the first reel starts, because each reel lowers it when it ends.
        reelsRunning = realAbilities.Count;
        for (var i = 0; i < numberBox; i++)
        {
            boxes[i].SetActive(i < realAbilities.Count);
            // Centres what is shown: two boxes stand at -1.6 and 1.6, a single one at 0.
            boxes[i].LocalPosition = boxes[i].LocalPosition with { X = (i - (realAbilities.Count - 1) / 2f) * BoxPitch };
            if (i < realAbilities.Count)
                StartRoutine(RunReel(boxes[i], MakeReel(numbers[i], realAbilities[i], candidates)));
        }
        textAbiForSelect.SetText(realAbilities.Count > 0 ? "txt_chooseability" : "txt_noability");
    }

    static int[] MakeReel(int length, int last, List<int> candidates)
    {
        var reel = new int[length];
        for (var i = 0; i < length - 1; i++)
            reel[i] = candidates[Chance.Range(0, candidates.Count)];
        reel[^1] = last;
        return reel;
    }

    IEnumerable<Wait> RunReel(AbilityReel box, int[] reel)
    {
        yield return Wait.For(StartRoutine(box.RunIcon(reel)));
        // The last reel to stop opens all boxes together, so nobody can choose while another still
        // runs.
        if (--reelsRunning > 0)
            yield break;
        foreach (var one in boxes)
            one.IsOpen = true;
    }

    IEnumerable<Wait> FadeCover()
    {
        for (var alpha = 1f; alpha > 0; alpha -= CoverFade * Time.Delta)
        {
            foreach (var box in boxes)
                box.Cover = alpha;
            yield return Wait.Frame;
        }
        // The loop ends without drawing its last step, so the remaining shade is cleared here.
        foreach (var box in boxes)
            box.Cover = 0;
    }

    public void OnPressedButtonSelectAbility(int index)
    {
        if (!isPlayerInitDone || isTalentOpening || index >= realAbilities.Count)
            return;
        textAbiForSelect.SetActive(false);
        panelInfo.SetActive(true);
        for (var i = 0; i < numberBox; i++)
        {
            boxes[i].Cover = i == index ? 0 : Dark;
            boxes[i].IsChosen = i == index;
        }
        abilityIndex = index;
        // Otherwise the text of the former choice would go on typing into the same label.
        runText.Stop();
        runText = StartRoutine(TypeInfo(LanguageManager.GetText("txt_ability_info_" + realAbilities[index])));
        // The slot after the abilities already taken, or the last slot when all are full. The
        // count doesn't change before the start, so another choice replaces this icon.
        savedAbilities[Math.Min(GP_Datas.allAbilities.Count, savedAbilities.Length - 1)].Show(AbilityReel.IconOf(realAbilities[index]));
        DressStart();
    }

    IEnumerable<Wait> TypeInfo(string info)
    {
        textAbiSelectInfo.Text = info;
        // Counts up to and including the length, so that the last letter appears too.
        for (var shown = 0; shown <= info.Length; shown++)
        {
            textAbiSelectInfo.Shown = shown;
            yield return Wait.FrameEnd;
        }
    }

    void TakeAbility()
    {
        var id = realAbilities[abilityIndex];
        GP_Datas.Instance.StartRoutine(SetStartAbility(id));
        GP_Datas.allAbilities.Add(id);
        // GetListIndex reads this count and leaves the beginners' list once it reaches EasyStarts.
        Store.Set(Starts, Store.GetInt(Starts) + 1);
    }
}
