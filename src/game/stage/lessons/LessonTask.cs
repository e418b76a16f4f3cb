namespace Quorvane.Stage;

/// <summary>What the opening asks of the player between two battles.</summary>
public enum LessonTask { None, Fly, TakeFirstDrone, BuyPoint, TrainDrone, OpenSecondDrone, TakeSecondDrone }
