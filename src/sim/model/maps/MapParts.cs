namespace Velmora.Sim;

/// <param name="Time">"day" or "night".</param>
/// <param name="Light">Colour of the sun or moon, as "#RRGGBB".</param>
/// <param name="Brightness">Of the whole scene.</param>
public sealed record MapMood(string Time, string Light, string Ambient, string Sky, Fix Brightness);

/// <param name="Kind">What grows or stands around the map.</param>
/// <param name="Outline">Of the ground one can reach.</param>
/// <param name="Walls">The solid pieces around it.</param>
public sealed record MapBorder(string Kind, Fix2[] Outline, Fix2[][] Walls);

public sealed record MapGround(string Kind, Fix2[] Points);

public sealed record MapPath(string Kind, Fix Width, Fix2[] Points);

/// <summary>Water, or a chasm.</summary>
/// <param name="Outline">What is painted.</param>
/// <param name="Solid">What cannot be waded.</param>
public sealed record MapWater(string Kind, Fix2[] Outline, Fix2[][] Solid);

/// <summary>A bridge, ford or causeway over a gap in the deep water.</summary>
/// <param name="Angle">The walking direction.</param>
/// <param name="Length">Along the walking direction.</param>
public sealed record MapCrossing(string Kind, Fix2 At, Fix Angle, Fix Length, Fix Width);

public sealed record MapDecoration(string Kind, Fix2 At, Fix Angle, Fix Scale);

/// <param name="Region">Patches of one region hide an animal together.</param>
public sealed record MapGrass(Fix2 At, int Region, GrassType Type, GrassSize Size, bool HideInZombieTag = false);

/// <param name="Points">Of the trunk or foot, which is solid.</param>
public sealed record MapInteractable(ObstacleType Type, Fix2 At, Fix Angle, Fix Scale, Fix2[] Points);

/// <param name="Low">Can be looked over, and leapt over where a <see cref="MapJump"/> leads across.</param>
public sealed record MapObstacle(string Kind, Fix2[] Points, bool Low = false);

/// <summary>A leap in one direction. Places that can be leapt both ways have two.</summary>
public sealed record MapJump(int Index, MapJumpArea Trigger, MapJumpArea Target);

/// <param name="Angle">The direction of the leap.</param>
public sealed record MapJumpArea(Fix2 At, Fix Angle, Fix HalfWidth);

public sealed record MapPickup(Fix2 At, Fix Radius);

/// <param name="Links">Numbers of the points reached in a straight run; always mutual.</param>
public sealed record MapEscapePoint(Fix2 At, int[] Links);
