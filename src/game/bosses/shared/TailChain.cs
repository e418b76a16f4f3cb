using Quorvane.Core;

namespace Quorvane.Bosses;

/// <summary>The long tail behind a sting: link after link, down from its object.</summary>
public sealed class TailChain : Component
{
    const int LinksApart = 3;

    public string art = "";
    public int count = 24;
    public float first = -0.9f, spacing = 0.84f;

    readonly List<SceneObject> links = [];

    public override void OnCreate()
    {
        for (var i = 0; i < count; i++)
        {
            var link = new SceneObject("link", Object) { LocalPosition = new Vector3(0, first - spacing * i, 0) };
            var picture = link.Add<Sprite>();
            picture.Art = Assets.Get<Art>(art);
            picture.Order = 1;
            links.Add(link);
        }
    }

    /// <summary>Throws off pieces all along it, and is gone.</summary>
    public void Shatter()
    {
        for (var i = 0; i < links.Count; i += LinksApart)
            if (Field.Holds(links[i].Position))
                Debris.Throw(links[i]);
        Object.SetActive(false);
    }
}
