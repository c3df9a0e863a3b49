namespace Velmora.Sim;

/// <summary>Hears when a foot comes down.</summary>
public sealed unsafe partial class PlayerCharacterSystem
{
    static void PlayAnimationEvents(Frame f, PlayerCharacter* c)
    {
        ref var animation = ref c->Animation;
        var time = c->Animator.Time;
        if (f.Assets.Find<EventHandler>(animation.EventsHandler)?.StepsOf(c->Animator.State) is { } clip)
        {
            bool hasSteps = clip.Start.Count >= 2 && clip.End.Count >= 2;
            if (!hasSteps) animation.LastFootIndex = 0;
            if (time < animation.LastAnimatorTime) StartOver(f, c, clip, hasSteps, time);
            if (animation.LastFootIndex < Math.Min(clip.Start.Count, clip.End.Count)) Step(f, c, clip, time);
        }
        animation.LastAnimatorTime = time;
    }

    /// <summary>The clip has looped. A step that the loop swallowed is made up for.</summary>
    static void StartOver(Frame f, PlayerCharacter* c, ClipData clip, bool hasSteps, Fix time)
    {
        ref var animation = ref c->Animation;
        int foot = animation.LastFootIndex;
        if (hasSteps && foot < Math.Min(clip.Start.Count, clip.End.Count))
        {
            var played = animation.LastAnimatorTime + time;
            if (played >= clip.Start[foot].Time || played >= clip.End[foot].Time)
            {
                f.Events.PlayFootstepSound((byte)foot, c->EntityRef);
                animation.LastEvent = AnimationEventType.None;
            }
        }
        animation.LastFootIndex = 0;
    }

    static void Step(Frame f, PlayerCharacter* c, ClipData clip, Fix time)
    {
        ref var animation = ref c->Animation;
        int foot = animation.LastFootIndex;
        if (animation.LastEvent == AnimationEventType.None && time >= clip.Start[foot].Time) animation.LastEvent = AnimationEventType.Start;
        if (animation.LastEvent != AnimationEventType.Start || time < clip.End[foot].Time) return;
        f.Events.PlayFootstepSound((byte)foot, c->EntityRef);
        animation.LastEvent = AnimationEventType.None;
        animation.LastFootIndex++;
    }
}
