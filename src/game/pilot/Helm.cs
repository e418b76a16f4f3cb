namespace Quorvane.Pilot;

/// <summary>
/// Decides where the ship should go: out of the way of what comes, then under something to shoot at, past what can be picked up.
/// It has a person's limits: only so many things at a time, and only a rough idea of how fast they are.
/// </summary>
sealed class Helm
{
    const int Attention = 9;
    const float Misjudged = 0.3f;

    /// <summary>How far ahead it thinks, in steps of so many seconds.</summary>
    const int Steps = 8;
    const float Step = 0.1f, ShipSpeed = 12;

    /// <summary>Half of the ship's box, and the distance that feels safe.</summary>
    const float Body = 0.5f, Room = 0.7f;
    const float Lowest = -8.2f, Highest = 2, Widest = 4.7f, RestY = -5.5f;
    const float SlideStep = 0.18f, SlideTime = 0.7f, TurnsFrom = 0.8f, FastShot = 11;

    static readonly Vector2[] ways = MakeWays();

    readonly List<(Thing Thing, float Urgency)> near = new(Attention + 1);

    /// <summary>Where those will be, step by step.</summary>
    readonly Thing[,] ahead = new Thing[Steps, Attention];

    // Its own, so that the chance of the game is the same for every player.
    readonly RandomStream judgement = new(1);

    /// <summary>The side to which it slides while it is aimed at, and until when.</summary>
    float side = 1, slidesUntil;

    public Vector2 Choose(Vector2 ship, Sight sight)
    {
        if (Slides(ship, sight))
            return new Vector2(ship.X + side * SlideStep, Maths.MoveTowards(ship.Y, Lowest + 1, SlideStep));
        CollectNear(ship, sight);
        var wish = Wish(ship, sight);
        var (best, least) = (ship, float.MaxValue);
        foreach (var way in ways)
            Try(ship + way);
        Try(ship + Shorten(wish - ship, 2.4f));
        return best;

        void Try(Vector2 goal)
        {
            goal = Vector2.Clamp(goal, new Vector2(-Widest, Lowest), new Vector2(Widest, Highest));
            var cost = Danger(ship, goal) + 0.12f * Vector2.Distance(goal, wish) + 0.02f * Vector2.Distance(goal, ship);
            if (cost < least)
                (best, least) = (goal, cost);
        }
    }

    /// <summary>It does what the arrows of a sight say: it keeps moving sideways until the shots have passed, and turns between two volleys.</summary>
    bool Slides(Vector2 ship, Sight sight)
    {
        var slides = Time.Now < slidesUntil && slidesUntil - Time.Now <= SlideTime;
        if (!slides || Math.Abs(ship.X) > (sight.Aimers > 1 && !IsShotAt(ship, sight) ? TurnsFrom : Widest))
            side = ship.X > 0 ? -1 : 1;
        if (sight.Aimers > 0)
            slidesUntil = Time.Now + SlideTime;
        return slides;
    }

    static bool IsShotAt(Vector2 ship, Sight sight)
    {
        foreach (var thing in sight.Dangers)
            if (thing.Speed.Y < -FastShot && thing.After(Sight.Delay / 60f).Place.Y > ship.Y)
                return true;
        return false;
    }

    /// <summary>Where it would fly if nothing were in the way.</summary>
    static Vector2 Wish(Vector2 ship, Sight sight)
    {
        // The lowest supply leaves first. Half of its reach below it there is room to dodge.
        if (sight.Supplies.Count > 0)
        {
            var supply = sight.Supplies[0];
            foreach (var one in sight.Supplies)
                if (one.Place.Y < supply.Place.Y)
                    supply = one;
            return supply.Place - new Vector2(0, supply.Reach / 2);
        }

        var (wish, most) = (new Vector2(0, RestY), 0f);
        foreach (var thing in sight.Targets)
        {
            // What is high enough to be shot at in time, the nearer the better.
            if (thing.Place.Y < ship.Y + 2 || thing.Place.Y > 9.5f || Math.Abs(thing.Place.X) > 5.2f)
                continue;
            var worth = 1 / (1 + Math.Abs(thing.Place.X - ship.X)) + 0.2f * thing.Reach;
            if (worth > most)
                (wish, most) = (new Vector2(thing.Place.X + thing.Speed.X * 0.5f, RestY), worth);
        }
        foreach (var thing in sight.Loot)
        {
            var worth = 2.2f / (1 + Vector2.Distance(thing.Place, ship));
            if (thing.Place.Y < 4 && worth > most)
                (wish, most) = (thing.Place, worth);
        }
        return wish;
    }

    /// <summary>Keeps the most pressing things in mind, and where they must be by now.</summary>
    void CollectNear(Vector2 ship, Sight sight)
    {
        near.Clear();
        const float late = Sight.Delay / 60f;
        foreach (var thing in sight.Dangers)
        {
            var now = (thing with { Speed = thing.Speed * judgement.Range(1 - Misjudged, 1 + Misjudged) }).After(late);
            var urgency = Urgency(now, ship);
            var at = near.Count;
            while (at > 0 && near[at - 1].Urgency < urgency)
                at--;
            if (at >= Attention)
                continue;
            near.Insert(at, (now, urgency));
            if (near.Count > Attention)
                near.RemoveAt(Attention);
        }
        for (var step = 0; step < Steps; step++)
            for (var i = 0; i < near.Count; i++)
                ahead[step, i] = near[i].Thing.After((step + 1) * Step);
    }

    /// <summary>The closer a thing comes to the ship within the next moments, the higher.</summary>
    static float Urgency(Thing thing, Vector2 ship)
    {
        var way = ship - thing.Place;
        var speed = thing.Speed.LengthSquared();
        var time = speed < 0.01f ? 0 : Math.Clamp(Vector2.Dot(way, thing.Speed) / speed, 0, Steps * Step);
        return -Math.Min(thing.After(time).DistanceTo(ship), thing.DistanceTo(ship)) - time;
    }

    float Danger(Vector2 ship, Vector2 goal)
    {
        var danger = 0f;
        for (var step = 0; step < Steps; step++)
        {
            var time = (step + 1) * Step;
            var place = Maths.MoveTowards(ship, goal, ShipSpeed * time);
            for (var i = 0; i < near.Count; i++)
            {
                var distance = ahead[step, i].DistanceTo(place) - Body;
                if (distance < Room)
                    danger += ((distance < 0 ? 5 : 0) + 1.5f * (Room - distance)) * (1.2f - time) * ahead[step, i].Harm;
            }
        }
        return danger;
    }

    static Vector2 Shorten(Vector2 way, float most) => way.LengthSquared() > most * most ? Vector2.Normalize(way) * most : way;

    static Vector2[] MakeWays()
    {
        var all = new List<Vector2> { Vector2.Zero };
        foreach (var length in new[] { 0.7f, 1.6f, 3 })
            for (var angle = 0; angle < 360; angle += 45)
                all.Add(Maths.Up(angle) * length);
        return [.. all];
    }
}
